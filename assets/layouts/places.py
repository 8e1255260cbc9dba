"""Writes all layouts: where things stand in rooms, trimmings hang on things, and ways and clouds lie on the map.

All numbers here are units of the picture on which something stands, counted from its upper left corner.
"""
import json
from pathlib import Path

HERE = Path(__file__).parent


def cell(parent, kind, x, y, width, layer=0, view=0):
    """A square place round its middle. The format counts from the middle of the parent, up, and in shares of it."""
    w, h = parent
    return {"Class": kind,
            "LocalPosition": {"x": round(x / w - .5, 5), "y": round(.5 - y / h, 5), "z": 0.0},
            "LocalScale": {"x": round(width / w, 5), "y": round(width / w, 5), "z": 1.0},
            "Layer": layer, "ViewClass": view}


def write(name, cells):
    file = HERE / f"{name}.json"
    file.parent.mkdir(exist_ok=True)
    file.write_text('{\n  "Container": [\n    ' + ",\n    ".join(json.dumps(c) for c in cells) + "\n  ]\n}\n")


# ---------- rooms: all ten have the same places; from back to front ----------

ROOM = 2560, 1440

#         class, middle of the foot, width, how far down the pictures of the class reach
THINGS = ((2, 1290, 385, 250, .95), (3, 1090, 424, 170, .965), (4, 1470, 424, 160, .92), (6, 1990, 560, 150, .945),
          (0, 1990, 380, 130, .95), (0, 1990, 740, 130, .95),              # whatever else comes stands on the other shelves
          (5, 2060, 1070, 300, .955), (12, 1740, 1070, 220, .935), (10, 570, 1180, 300, .97), (1, 1280, 1330, 470, .972))

for level in range(1, 11):
    write(f"Rooms/layout.{level}", [cell(ROOM, kind, x, foot - (reach - .5) * width, width, 10 * i, kind)
                                    for i, (kind, x, foot, width, reach) in enumerate(THINGS)])

# ---------- things: for each look a glimmer behind it, a ribbon and a charm on it ----------

THING = 256, 256

#            class: looks, ribbon, charm
TRIMMINGS = {1: (3, (128, 176), (196, 190)), 2: (2, (70, 186), (92, 214)), 3: (2, (128, 200), (190, 214)),
             4: (2, (84, 176), (110, 206)), 5: (2, (104, 156), (126, 190)), 6: (2, (128, 178), (190, 206))}

for kind, (looks, ribbon, charm) in TRIMMINGS.items():
    for look in range(1, looks + 1):
        write(f"Items/layout.{kind}.{look}", [cell(THING, 3, 128, 132, 320, -2, 3), cell(THING, 1, *ribbon, 84, 0, 1), cell(THING, 2, *charm, 68, 1, 2)])

# ---------- the map: field, gathering and guest of each place; clouds lie on the same points ----------

PLACES = ((464, 1140), (728, 900), (464, 660), (728, 420), (1256, 580), (1256, 1060), (1784, 1060), (1784, 740), (1520, 340), (2312, 420))

for game, (x, y) in {1: (-118, 66), 2: (0, 96), 3: (118, 66)}.items():
    write(f"World/layout.{game}", [cell(ROOM, level, px + x, py + y, 132) for level, (px, py) in enumerate(PLACES, 1)])
