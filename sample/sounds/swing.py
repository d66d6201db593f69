"""Clubs that swing and strike, and ball effects.

A stroke is a ball pressed against a ringing head, the turf that the head goes through, and the air behind it.
"""
import functools
import itertools
import random
import typing

import numpy as np

from tones import RATE, Sound, add, chime, keep, modes, noise, soften, times


class Head(typing.NamedTuple):
    """A solid head rings like a plate, its modes far apart; a hollow one crowds them above a pitch."""
    plate: int  # hertz, as is `hollow`
    hollow: int
    fall: float  # seconds until it is silent
    turf: float  # how much of it the head goes through after the ball
    loudness: float


class Stroke(typing.NamedTuple):
    speed: float
    edge: int  # hertz: the harder a ball is hit, the shorter it is pressed, and the brighter is the sound
    miss: float  # how far from the middle of the face, at most 0.5
    loudness: float
    rattle: tuple = ()  # further knocks: when, and how loud
    seconds: float = 0.94998


HEADS = {
    "Driver": Head(650, 2700, 0.18, 0, 0.6),
    "Wood": Head(800, 2100, 0.14, 0.05, 0.63),
    "Hybrid": Head(1000, 1500, 0.10, 0.15, 0.6),
    "Iron": Head(3200, 0, 0.08, 0.3, 0.6),
    "Wedge": Head(2300, 0, 0.06, 0.5, 0.55),
}
PUTTER = Head(1200, 0, 0.09, 0, 1)
ANY = Head(700, 300, 0.07, 0.25, 1)  # all clubs share the sound of a mishit

STROKES = {"Full": Stroke(1, 4500, 0.12, 1), "Soft": Stroke(0.6, 2500, 0.12, 0.72)}
PUTT = Stroke(0.1, 1900, 0.12, 0.4, seconds=0.4)
MISHIT = Stroke(0.8, 1600, 0.4, 0.55, ((0.021, 0.5), (0.034, 0.35), (0.045, 0.2)))

# Other things that ring: pitch, loudness, and in how many seconds they fall by 60 dB.
SHAFT = (170, 0.6, 0.07), (310, 0.4, 0.04)
BALL = (1500, 1.2, 0.010), (3300, 1.4, 0.006)


def ring(head, x, y):
    """A mode is as loud as it moves where the ball hits the face: those of even order hardly move in the middle."""
    for across, up in itertools.product((1, 2, 3, 4), repeat=2):
        pitch = np.hypot(head.hollow, head.plate * (across ** 2 + 1.7 * up ** 2) / 2.7)
        loudness = np.sin(np.pi * across * x) * np.sin(np.pi * up * y) / np.sqrt(across * up)
        yield pitch, loudness, head.fall * min(1, 3000 / pitch)


def turf(chance, seconds):
    """Earth gives way with a thump, and roots and blades tear: cubed, noise crackles."""
    time = times(seconds)
    tear = keep(noise(chance, seconds) ** 3, 700, 4500) * np.minimum(time / 0.01, 1) * np.exp(-time / 0.03)
    return modes(seconds, ((95, 0.7, 0.12), (150, 0.6, 0.08))) + 6 * tear


def air(chance, seconds, speed, nearest, width):
    """A club makes whirls in the air, 1100 a second at speed 1: the faster, the higher, and the louder by far."""
    speed = speed * np.exp(-((times(seconds) - nearest) / width) ** 2)
    mix = np.zeros(len(speed))
    for pitch in (220, 440, 880, 1760, 3520):
        octaves = np.log2(np.maximum(speed, 0.01) * 1100 / pitch)
        mix += keep(noise(chance, seconds), pitch * 0.7, pitch * 1.4) * np.exp(-octaves ** 2)
    return mix * speed ** 3


def strike(head, stroke, seed):
    chance = random.Random(seed)
    x, y = (0.5 + stroke.miss * chance.choice((-1, 1)) * chance.uniform(0.5, 1) for _ in "xy")
    head = head._replace(plate=head.plate * chance.uniform(0.97, 1.03))
    weight = 110, 1.2 * stroke.speed, 0.15  # of the swing, felt more than heard
    knock = keep(modes(0.4, (*ring(head, x, y), weight, *SHAFT, *BALL)), None, stroke.edge)
    mix = 0.25 * air(chance, stroke.seconds, stroke.speed, 0.12, 0.18)
    for begin, loudness in ((0.004, 1), *stroke.rattle):  # not at 0: compression smears a blow over what is before it
        add(mix, begin, knock, loudness)
    add(mix, 0.009, turf(chance, 0.4), head.turf * stroke.speed)
    return soften(np.tanh(mix), out=0.3)  # so close, ears and microphones flatten the peaks


def practice(seed):
    return soften(air(random.Random(seed), 0.6, 1, 0.29, 0.16))


def glass(pitch, seconds):
    """A glass is never quite round, so its lowest mode is two that beat."""
    return modes(seconds, [(pitch * order, loudness, fall * seconds) for order, loudness, fall in (
        (1, 1, 1.4), (1.004, 0.15, 1.4), (2.32, 0.25, 0.5), (4.25, 0.15, 0.25))])


def glints(seed, seconds, count):
    """Glints at random times, most of them early."""
    chance = random.Random(seed)
    mix = np.zeros(len(times(seconds)))
    for _ in range(count):
        pitch = chance.choice((2093, 2637, 3136, 4186, 5274, 6272))
        add(mix, chance.expovariate(5 / seconds), soften(modes(0.12, ((pitch, chance.uniform(0.2, 1) ** 2, 0.1),))))
    return mix


def toast():
    """Glasses that clink. This sound replaces that of the club, so it begins with a stroke."""
    mix = np.zeros(len(times(1.69998)))
    add(mix, 0, strike(HEADS["Driver"], STROKES["Full"], 1))
    for begin, pitch in ((0.01, 784), (0.06, 988), (0.11, 1175), (0.16, 1568)):
        add(mix, begin, glass(pitch, 1.6), 0.5)
    return soften(mix, out=0.6)


def comet():
    """Flares up and flies off, which lowers its pitch."""
    time = times(0.9)
    turn = np.cumsum(2 * np.pi * (280 + 700 * np.exp(-time / 0.3)) / RATE)
    tail = sum(np.sin(order * turn + 0.5 * np.sin(40 * time)) / order ** 1.5 for order in (1, 2, 3, 4))
    flare = np.minimum(time / 0.15, 1) ** 2 * np.exp(-time / 0.2)
    rush = air(random.Random(1), 0.9, 1.6, 0.18, 0.25)
    return soften(0.6 * tail * flare + rush + 0.1 * glints(2, 0.9, 60), out=0.2)


def sparks():
    mix = 0.3 * glints(1, 1.02497, 90)
    for place, pitch in enumerate((1047, 1319, 1568, 2093, 2637)):
        add(mix, place * 0.045, glass(pitch, 0.8), 0.5)
    return soften(mix, out=0.3)


def struck(name, head, stroke, versions=2):
    """Returns versions that differ in where the ball hits the face."""
    return {f"Audio/Game/Swing/{name}{version}": Sound(
        functools.partial(strike, head, stroke, f"{name}{version}"), head.loudness * stroke.loudness, quality=4)
        for version in range(1, versions + 1)}


SOUNDS = {
    "Audio/Game/Swing/Perfect": Sound(lambda: chime([1047, 1319, 1568, 2093]), 0.45, RATE // 2),
    "Audio/Game/Swing/PracticeSwing1": Sound(lambda: practice(1), 0.42, quality=4),
    "Audio/Game/Swing/PracticeSwing2": Sound(lambda: practice(2), 0.42, quality=4),
    "Audio/Game/Swing/Chime": Sound(toast, 0.55),
    "Audio/Game/Swing/Comet": Sound(comet, 0.55),
    "Audio/Game/Swing/Sparks": Sound(sparks, 0.6),
    **struck("Mishit", ANY, MISHIT),
    **struck("Putt", PUTTER, PUTT, 3),
}
for (club, head), (kind, stroke) in itertools.product(HEADS.items(), STROKES.items()):
    SOUNDS |= struck(club + kind, head, stroke)
