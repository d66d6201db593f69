"""Impacts of a ball."""
import functools
import random
import typing

import numpy as np

from tones import RATE, Sound, add, keep, modes, noise, resonate, soften, thud, times

START = 0.002  # seconds of silence, since the compression also spreads a blow to the time just before it


def landing(pitch, rustle, seed, rate=RATE // 2):
    """A ball on grass: the ground, and blades that rustle for a moment."""
    breath = noise(random.Random(seed), 0.45, rate) * np.exp(-times(0.45, rate) / 0.022)
    mix = np.zeros(len(breath))
    add(mix, START, thud(pitch, (1, 0.5, 0.2), 0.45, 26, rate) + rustle * resonate(breath, 1700, 1100, rate), rate=rate)
    return mix


class Crumbs(typing.NamedTuple):
    """Small things that a ball sets moving: grit, leaves, blades of grass, grains of sand."""
    number: int
    when: tuple  # the first, most of them and the last, in seconds
    low: int  # pitches
    high: int
    length: float  # of one, in seconds
    loudness: float  # relative to the ball's knock


class Surface(typing.NamedTuple):
    length: int  # in samples
    peak: float
    edge: int  # hertz: the softer the ground, the longer the ball presses on it, and the duller is the blow
    tones: tuple  # as for `modes`
    crumbs: tuple = ()
    knocks: tuple = ((0, 1),)  # when, and how loud


# The tones of a bar that is fixed at one end: the higher, the further apart. The lowest six are too quiet to matter.
FLAGSTICK = tuple((5.6 * (2 * place + 1) ** 2, (7 / place) ** 3, 7 / place) for place in range(7, 17))

SURFACES = {
    "Path": Surface(8820, 0.68, 5000, ((410, 0.4, 0.07), (1130, 1, 0.09), (2380, 0.8, 0.06), (3900, 0.5, 0.04)),
                    (Crumbs(20, (0.002, 0.004, 0.06), 3500, 8000, 0.001, 0.15),)),
    "Rock": Surface(26459, 0.7, 9000,
                    ((690, 0.35, 0.1), (1870, 1, 0.2), (3140, 0.8, 0.15), (4720, 0.6, 0.1), (7100, 0.4, 0.06)),
                    (Crumbs(50, (0.01, 0.03, 0.42), 2500, 7000, 0.002, 0.2),)),
    "Pin": Surface(39690, 0.8, 6000, FLAGSTICK, knocks=((0, 1), (0.08, 0.5), (0.15, 0.3))),
    "Tree": Surface(39690, 0.68, 2500, ((290, 1, 0.1), (730, 0.8, 0.07), (1380, 0.5, 0.04)),
                    (Crumbs(120, (0.01, 0.05, 0.35), 1800, 7000, 0.012, 0.65),
                     Crumbs(160, (0.2, 0.3, 0.88), 2200, 8000, 0.01, 0.35)), ((0, 1), (0.13, 0.35))),
    "Rough": Surface(19845, 0.6, 350, ((118, 1, 0.13), (203, 0.7, 0.09), (340, 0.4, 0.06)),
                     (Crumbs(180, (0, 0.015, 0.36), 1200, 5000, 0.007, 0.4),)),
    "Sand": Surface(19845, 0.7, 350, ((115, 1, 0.1), (190, 0.6, 0.08)),
                    (Crumbs(500, (0, 0.01, 0.2), 1200, 5500, 0.002, 0.8),  # splashes up
                     Crumbs(300, (0.08, 0.18, 0.42), 2000, 7500, 0.0015, 0.5))),  # and falls
}


def knock(chance, tones, height, edge):
    """Varies the tones' loudness, since no two balls hit the same place."""
    tones = [(pitch * height, loudness * chance.uniform(0.5, 1), fall) for pitch, loudness, fall in tones]
    return keep(modes(1, tones), None, edge)


def scatter(chance, length, number, when, make):
    """Many small sounds, each at its own moment: the later the softer."""
    mix = np.zeros(length)
    first, most, last = when
    for _ in range(number):
        time = chance.triangular(first, last, most)
        add(mix, time, make(), chance.random() * (last - time) / (last - first))
    return mix


def trickle(chance, length, crumbs):
    def crumb():
        pitch = chance.uniform(crumbs.low, crumbs.high)
        time = times(5 * crumbs.length)
        return resonate(noise(chance, 5 * crumbs.length) * np.exp(-time / crumbs.length), pitch, pitch / 2)

    return crumbs.loudness * keep(scatter(chance, length, crumbs.number, crumbs.when, crumb), crumbs.low, None)


def meet(surface, version):
    chance = random.Random(version)
    mix = np.zeros(surface.length)
    height = chance.uniform(0.95, 1.05)
    for begin, loudness in surface.knocks:
        add(mix, START + begin * chance.uniform(0.8, 1.2), knock(chance, surface.tones, height, surface.edge), loudness)
    mix /= np.abs(mix).max()
    return soften(mix + sum(trickle(chance, surface.length, crumbs) for crumbs in surface.crumbs))


def rattle(version):
    """A ball in the cup. It knocks faster and faster, and the deeper it falls, the lower it sounds."""
    chance = random.Random(version)
    mix = np.zeros(RATE)
    begin, gap, loudness, height = START, chance.uniform(0.1, 0.14), 1, 1.08
    while loudness > 0.03:
        tones = (425, 1, 0.18), (770, 0.6, 0.12), (1510, 0.4, 0.07), (2440, 0.25, 0.04)
        add(mix, begin, knock(chance, tones, height, 3500), loudness)
        begin += gap * chance.uniform(0.9, 1.1)
        gap, loudness, height = 0.78 * gap, 0.76 * loudness, 0.98 * height
    return soften(mix)


def bubble(pitch):
    """Small bubbles fade sooner, and the pitch of each rises as it nears the surface."""
    radius = 3 / pitch  # metres
    fading = 0.13 / radius + 0.0072 * radius ** -1.5
    time = times(6.9 / fading)
    tone = np.sin(2 * np.pi * pitch * (time + 0.06 * fading * time ** 2))
    return tone * np.minimum(time * pitch, 1) * np.exp(-fading * time)


def spray(chance, low, high, fading):
    return soften(keep(noise(chance, 1.4), low, high) * np.exp(-times(1.4) / fading), 0.003)


def splash(size, version):
    """The water opens, closes over the ball, and lets go of its bubbles while the drops come down."""
    chance = random.Random(version)
    mix = np.zeros(79380)
    add(mix, START, spray(chance, 250, 2500, 0.05 * size), 1.5)
    add(mix, START, spray(chance, 1500, 9000, 0.13 * size), 0.4)
    add(mix, 0.08 * size, bubble(280 / size), 0.5)
    drops = scatter(chance, len(mix), int(300 * size), (0.05 * size, 0.2 * size, 1.15 * size),
                    lambda: bubble(chance.uniform(1500, 6000)))
    bubbles = scatter(chance, len(mix), int(8 * size), (0.25 * size, 0.35 * size, 1.3 * size),
                      lambda: bubble(chance.uniform(380, 1000) / size))
    return soften(mix + 0.15 * drops + 0.3 * bubbles)


SOUNDS = {
    "Audio/Game/Ball/Turf1": Sound(lambda: landing(112, 1.5, 1), 0.6, RATE // 2),
    "Audio/Game/Ball/Turf2": Sound(lambda: landing(104, 1.5, 2), 0.58, RATE // 2),
    "Audio/Game/Ball/Green1": Sound(lambda: landing(165, 1.2, 3), 0.5, RATE // 2),
    "Audio/Game/Ball/Green2": Sound(lambda: landing(178, 1.2, 4), 0.5, RATE // 2),
    "Audio/Game/Ball/Cup1": Sound(lambda: rattle(1), 0.8),
    "Audio/Game/Ball/Cup2": Sound(lambda: rattle(2), 0.8),
    "Audio/Game/Ball/Water1": Sound(lambda: splash(1, 1), 0.7, quality=1),
    "Audio/Game/Ball/Water2": Sound(lambda: splash(1.3, 2), 0.7, quality=1),
    **{f"Audio/Game/Ball/{name}{version}": Sound(functools.partial(meet, surface, version), surface.peak)
       for name, surface in SURFACES.items() for version in (1, 2)},
}
