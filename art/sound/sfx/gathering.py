"""Garden, cauldron and the three gathering games."""
from kit import *


def chop(freq, splinters, ring=1.):
    """An axe in a log: a dry knock, the trunk answers, splinters fly."""
    return mix((0, strike('wood', freq * 2.2, ring=.8, hard=.8), 0), (0, strike('hollow', freq, ring=ring, hard=.4), 3),
               (0, strike('skin', freq * .5, ring=.6, hard=.2, bend=.4), 0), (.04, crumbs(.14, splinters, 'wood', 1400, 3000, (.1, .4)), -9))


def fluff(freq, start):
    """A tuft comes off: a breath of wool and a soft pop."""
    return mix((0, noise(.13, [(0, start), (.13, start * 1.7)], .6) * swell(.13, .6), -5),
               (.09, bubble(freq, .028, .8), 3), (.1, noise(.12, 1300, .8) * hit(.12, .03, .008), -10))


SOUNDS = {
    # two herbs meet: leaves, two pops that become one, a spark
    'HerbMerge': ('soft', lambda: mix(
        (0, rustle(.1, 12, 3200, .025), -5), (.03, bubble(380, .03), 0, -.4), (.1, bubble(570, .04), 2, .3),
        (.17, strike('glass', 1710, ring=.6, hard=.2), -13))),
    'CauldronGurgle': ('plain', lambda: room(mix(
        (0, noise(1.5, 190, .6) * swell(1.5, .3), -15),
        *[(t, bubble(f, rnd(.035, .06), rnd(.5, 1)), rnd(-7, -2), rnd(-.5, .5)) for t, f in
          zip(np.linspace(0, 1.05, 15) + rnd(-.03, .04, 15) + .04, np.exp(rnd(np.log(170), np.log(480), 15)))],
        (.62, bubble(210, .06), 0, -.2), (.84, bubble(250, .06), 1, .2), (1.1, bubble(170, .1, 1.5), 5)), .4, -16)),
    # a weed falls into the cauldron
    'CauldronGulp': ('soft', lambda: room(mix(
        (0, noise(.12, [(0, 900), (.12, 400)], .7) * swell(.12, .3), -14), (.03, bubble(190, .07, 1.4), 3),
        (.17, bubble(310, .04), -4, .3), (.27, bubble(420, .03), -9, -.3)), .3, -16)),

    'PickaxeHit': ('plain', lambda: room(mix(
        (0, strike('anvil', 1180, ring=.7, hard=.4), -4), (0, strike('stone', 320, ring=1.4, hard=.7), 3),
        (.04, crumbs(.22, 9, 'stone', 700, 2200, (.1, .5)), -6)), .4, -15)),
    'AxeHit1': ('plain', lambda: chop(205, 5)),
    'AxeHit2': ('plain', lambda: chop(245, 8, .7)),
    'AxeHit3': ('plain', lambda: mix((0, chop(170, 4, 1.3), 0), (.11, creak([(0, 210), (.13, 290)], .13, 1300), -7))),

    # the wooden hook snaps shut on its spring
    'ClawHit': ('plain', lambda: mix(
        (0, strike('wood', 880, hard=.6), -2), (.045, strike('tin', 620, hard=.5), -2), (.05, boing(310, .26, .15, 24), -8))),
    # one eye shut: the ratchet is drawn, ready
    'Aim': ('soft', lambda: mix(
        *[(t, strike('wood', f, ring=.5, hard=.5), -6 + i) for i, (t, f) in
          enumerate(zip([0, .09, .17, .24, .3], [700, 780, 870, 970, 1080]))],
        (0, tone([(0, 260), (.34, 560)], .34, (1, .3)) * swell(.34, .85), -20), (.37, strike('anvil', 1175, ring=.35, hard=.15), -2))),
    'CollectCotton1': ('soft', lambda: fluff(430, 700)),
    'CollectCotton2': ('soft', lambda: mix((0, fluff(620, 1100), 0, -.2), (.18, bubble(880, .03, .7), 2, .3), (.12, noise(.2, 2300, .6) * swell(.2, .3), -12))),
}
