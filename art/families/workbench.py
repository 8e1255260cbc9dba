"""The workbench, on which lies what is being made: candlelight from the left, tools on the wall, a thick top, and a front that stays calm."""
from kit import *

WIDTH, HEIGHT, TOP, EDGE, FRONT = 640, 632, 304, 356, 386      # the top's far and near edge, and where its front ends


def saw(p, x, y):
    blade = "M0 0L118 16L112 38L4 44Z"
    p.shape(moved(blade, x, y, 78), ("#d9cfe0", "#a79bb8", "#6b5b85"))
    p.line(strokes([landing(x, y, 78, 12 + 12 * i, 44 - i * .6 + (5 if i % 2 else 0)) for i in range(9)]), "#6b5b85", 5)
    p.part(moved("M-44-6Q-48 54-30 56L6 48V-4Q-20-16-44-6ZM-34 10L-12 8V34L-30 36Z", x, y, 78), "wood", extra='fill-rule="evenodd"')


def hammer(p, x, y):
    p.part(f"M{x-7} {y}H{x+7}L{x+9} {y+116}Q{x} {y+124} {x-9} {y+116}Z", "wood")
    p.part(f"M{x-40} {y-22}Q{x-30} {y-34} {x-10} {y-32}H{x+30}Q{x+40} {y-32} {x+40} {y-16}T{x+30} {y}H{x-12}Q{x-26} {y-2} {x-40} {y-8}Z", "iron")


def brushes(p, x, y):
    """A jar with three brushes."""
    for dx, turn, ramp in ((-14, -14, "berry"), (2, 2, "sky"), (18, 15, "leaf")):
        p.shape(moved("M-4 0V-74H4V0Z", x + dx, y - 40, turn), "wood", 4)
        p.shape(moved("M-9-74Q-10-92 0-106Q10-92 9-74Z", x + dx, y - 40, turn), ramp, 4)
    p.part(f"M{x-34} {y-62}H{x+34}L{x+28} {y-4}Q{x} {y+6} {x-28} {y-4}Z", "teal")
    p.shine(f"M{x-20} {y-48}l4 26", 6)


@picture("Ui/Craft", "bench", width=WIDTH, height=HEIGHT, ink=6, shift=(-5, -4))
def bench(p):
    p.define(f'<clipPath id="frame"><rect x="3" y="3" width="{WIDTH-6}" height="{HEIGHT-6}" rx="24"/></clipPath>'
             f'<radialGradient id="light" gradientUnits="userSpaceOnUse" cx="100" cy="180" r="580">{stops((0, "#ffe39a", .95), (.28, "#ffb867", .6), (.62, "#e0708a", .22), (1, "#e0708a", 0))}</radialGradient>')
    p.add('<g clip-path="url(#frame)">')
    p.note("wall of boards")
    p.shape(f"M0 0H{WIDTH}V{TOP+20}H0Z", p.linear((0, "#7d5290"), (1, "#5a3a74")), 0)
    p.line("M106 0V320M214 0V320M322 0V320M430 0V320M538 0V320", "#46295f", 5, .8)
    p.line("M60 40q8 40 0 96M270 30q-8 30 0 70M480 190q8 30 0 70M376 210q-6 26 0 60M590 24q6 20 0 44", "#46295f", 4, .6)
    p.shape(f"M0 0H{WIDTH}V{TOP+20}H0Z", "url(#light)", 0)
    saw(p, 604, 104)
    hammer(p, 490, 138)
    p.line("M490 122h.1M598 92h.1", "#ffd39a", 12)
    p.note("top: lit by the candle, thick front edge")
    p.shape(f"M-10 {TOP}H{WIDTH+10}V{EDGE}H-10Z", p.linear((0, "#ffdc9a"), (.45, "#e6a663"), (1, "#a8643f"), x2=1, y2=.1))
    p.line(f"M40 {TOP+18}H210M250 {TOP+30}H430M300 {TOP+14}H380M470 {TOP+20}H610M60 {TOP+38}H160", "#a8643f", 4, .6)
    p.shape(f"M-10 {EDGE}H{WIDTH+10}V{FRONT}H-10Z", p.linear((0, "#d98f52"), (.5, "#a8643f"), (1, "#6e3a3c"), x2=1, y2=.1))
    p.line(f"M14 {EDGE+9}H420", "#ffe0b0", 5, .8)
    p.note("front: a dark board, on which the game lays the materials")
    p.shape(f"M-10 {FRONT}H{WIDTH+10}V{HEIGHT+10}H-10Z", p.linear((0, "#8a5048"), (1, "#5a3044"), x2=.6, y2=1))
    p.shape(f"M0 {FRONT}H{WIDTH}V{FRONT+16}H0Z", SHADE, 0, .35)
    p.line(f"M0 {FRONT+150}H{WIDTH}", "#472438", 5, .7)
    p.note("what lies about")
    brushes(p, 572, 336)
    p.line("M448 344q10-16 22-4t-8 12t-6-12", "#fbe3b8", 8)
    p.line("M196 338l14 6M222 330l2 14", "#6f6890", 7)
    p.add("</g>")
    p.add(rect(3, 3, WIDTH - 6, HEIGHT - 6, 24, 'fill="none"'))
