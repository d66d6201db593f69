"""Sounds of the interface: buttons, panels, prizes, and whose turn it is.

They are one instrument: all notes are from C major, like those of the chimes, and moving things sound as if struck.
"""
import random

import numpy as np

from tones import LOOP_RATE, RATE, Sound, add, chime, modes, noise, ready_to_loop, resonate, soften, times

# The modes of a wooden panel that is 1.6 times as long as wide: the pitch as a multiple of the lowest, and to which
# side it swings first where it's struck.
PANEL = [((long ** 2 + 2.56 * wide ** 2) / 3.56, (-1) ** (long + wide)) for long in range(1, 6) for wide in range(1, 4)]

# What can be struck: for each of its modes the pitch as a multiple of the lowest, the loudness, and in how many seconds
# it falls by 60 dB if the lowest pitch is 1000.
THINGS = {
    "bar": ((1, 1, 1.5), (1.0017, 0.3, 1.5), (2, 0.22, 0.9), (4, 0.1, 0.2)),  # the second tone makes the note livelier
    "coin": ((1, 1, 0.8), (1.004, 0.7, 0.7), (1.73, 0.5, 0.4), (2.33, 0.6, 0.5), (2.338, 0.4, 0.5), (3.91, 0.4, 0.2)),
    "wood": [(ratio, side * ratio ** -0.7, 0.15 * ratio ** -0.6) for ratio, side in PANEL],
    "latch": ((1, 1, 0.08), (1.52, 0.7, 0.07), (2.74, 0.5, 0.04)),
    "peg": ((1, 1, 0.04), (1.83, 0.6, 0.03), (3.1, 0.3, 0.02)),
    "tick": ((1, 1, 0.1), (2, 0.22, 0.06), (4, 0.1, 0.02)),
    "button": ((1, 1, 0.05), (2.9, 0.5, 0.025), (5.1, 0.15, 0.006)),
}


def strike(thing, pitch):
    """Larger things ring longer."""
    longer = (1000 / pitch) ** 0.5
    tones = [(pitch * ratio, loudness, fall * longer) for ratio, loudness, fall in THINGS[thing]]
    return soften(modes(max(fall for _, _, fall in tones), tones))


def play(length, blows):
    """Returns a sound of `length` samples with all blows. Each blow is (seconds, loudness, thing, pitch)."""
    mix = np.zeros(length)
    for begin, loudness, thing, pitch in blows:
        add(mix, begin, strike(thing, pitch), loudness)
    return soften(mix, out=length / RATE / 10)


def loop(length, blows):
    """Notes that still ring at the end continue at the beginning."""
    return play(2 * length, blows).reshape(2, length).sum(axis=0)


def run(begin, step, *pitches):
    return [(begin + place * step, 1, "bar", pitch) for place, pitch in enumerate(pitches)]


def glitter(begin, count):
    """Sparks that fly up: bars high above the tune, ever fewer and softer."""
    chance = random.Random(count)
    return [(begin + 0.9 * (place / count) ** 1.5, 0.2 * (1 - place / count), "bar",
             chance.choice((2093, 2349, 2637, 3136, 3520))) for place in range(count)]


def brush(length, strokes):
    """Air that a box pushes aside, or foil that is scratched: noise whose band moves from one pitch to another."""
    chance = random.Random(length)
    mix = np.zeros(length)
    for begin, seconds, loudness, low, high in strokes:
        breath = noise(chance, seconds)
        part = np.linspace(0, 1, len(breath))
        bands = [resonate(breath, pitch, pitch / 2) * np.maximum(1 - abs(8 * part - place), 0)
                 for place, pitch in enumerate(np.geomspace(low, high, 9))]
        add(mix, begin, sum(bands) * np.sin(np.pi * part) ** 2, loudness)
    return mix


def bounces(chance, begin):
    """A coin that drops onto others, until it lies."""
    pitch = chance.choice((2349, 2637, 3136)) * chance.uniform(0.98, 1.02)
    loudness, gap = chance.uniform(0.7, 1), chance.uniform(0.07, 0.12)
    for _ in range(4):
        yield begin, loudness, "coin", pitch
        begin, loudness, gap = begin + gap, loudness * 0.45, gap * 0.6


def panel(*pitches):
    """Heard so often that it ends before its notes have faded."""
    return soften(chime(pitches, 0.04, 0.45), out=0.2, rate=RATE // 2)


def coins():
    chance = random.Random(48)
    begins = [0.075 * place + chance.uniform(0, 0.02) for place in range(8)]
    return play(73205, [blow for begin in begins for blow in bounces(chance, begin)])


def box_enters():
    """The box falls, lands and hops, and its lid claps."""
    return brush(55124, [(0, 0.32, 1.2, 300, 1800)]) + play(55124, [
        (0.3, 1, "wood", 170), (0.32, 0.8, "wood", 390), (0.35, 0.25, "latch", 1900),
        (0.62, 0.5, "wood", 180), (0.645, 0.4, "wood", 430), (0.66, 0.15, "latch", 2000), (0.8, 0.15, "wood", 450)])


def box_waits():
    """A chord that swells and fades, with a glint now and then. It is softest where the end meets the beginning."""
    time = times(4)
    chord = ((131, 0.5, 1), (196, 0.8, 1), (262, 1, 1), (392, 0.6, 2), (587, 0.2, 3))
    hum = sum(loudness * np.sin(2 * np.pi * pitch * time) * (0.05 + np.sin(np.pi * breaths * time / 4) ** 2)
              for pitch, loudness, breaths in chord)
    return hum + play(len(time), [(0.9, 0.3, "bar", 1568), (1.7, 0.2, "bar", 2349), (2.3, 0.25, "bar", 1047)])


def box_opens():
    """The latch springs, the lid flies up and hits its end, and what's inside shines."""
    return brush(94814, [(0.06, 0.3, 1.5, 400, 3000)]) + play(94814, [
        (0.04, 0.5, "latch", 1700), (0.07, 0.3, "latch", 2100), (0.3, 0.7, "wood", 300),
        *run(0.13, 0.05, 262, 392, 523, 659, 784, 1047), *glitter(0.3, 12)])


def box_closes():
    """The lid falls shut and claps once more. Then the box leaps out of sight."""
    return brush(52919, [(0.1, 0.26, 1, 1500, 500), (0.88, 0.31, 1.5, 400, 2400)]) + play(52919, [
        (0.34, 1, "wood", 190), (0.36, 0.8, "wood", 430), (0.37, 0.3, "latch", 1800), (0.5, 0.5, "wood", 270),
        (0.52, 0.3, "latch", 2100), (0.9, 0.2, "wood", 160)])


def lever():
    """Pulled down past its teeth to the stop, and back by its spring."""
    teeth = [(when, 0.8, "peg", 1500) for when in (0.01, 0.06, 0.095, 0.125, 0.155, 0.19)]
    return play(30869, [*teeth, (0.233, 0.8, "wood", 330), (0.24, 0.5, "latch", 1400),
                        (0.43, 1, "wood", 260), (0.44, 0.8, "latch", 1250)])


def wheel():
    """Two turns, past eight pegs each."""
    chance = random.Random(3)
    pegs = [(chance.uniform(0.75, 1), 900 * chance.uniform(0.96, 1.04)) for _ in range(8)]
    return loop(RATE, [(0.005 + place / 16, loudness, "peg", pitch)
                       for place, (loudness, pitch) in enumerate(2 * pegs)])


def reveal():
    """Eight strokes over the foil, at the times of the visible ones, with a note for each. The notes are far louder,
    because medals and results also appear with them."""
    strokes = [(0.2 + 0.08 * place, 0.09, 1.5, *((2500, 6000), (5000, 2200))[place % 2]) for place in range(8)]
    return brush(60857, strokes) + play(60857, run(0.2, 0.08, 523, 587, 659, 784, 880, 1047, 1175, 1319))


def tally():
    """Ticks while a bar fills."""
    return loop(26460, [(0.005 + 0.075 * place, (1, 0.7)[place % 2], "tick", 1568) for place in range(8)])


SOUNDS = {
    "Audio/GUI/Star": Sound(lambda: chime([1568, 2349], 0.05, 0.8), 0.35, RATE // 2),
    "Audio/GUI/LevelUp": Sound(
        lambda: chime([523, 659, 784, 1047, 784, 1047, 1319, 1568], 0.11, 1.9), 0.55, RATE // 2),
    "Audio/GUI/YourTurn": Sound(lambda: chime([784, 1175], 0.12, 0.9), 0.45, RATE // 2),
    "Audio/GUI/PanelOpen": Sound(lambda: panel(659, 988), 0.3, RATE // 2),
    "Audio/GUI/PanelClose": Sound(lambda: panel(988, 659), 0.25, RATE // 2),
    "Audio/GUI/TopLevel_Press_SS": Sound(lambda: play(3528, [(0.002, 1, "button", 523)]), 0.65),
    "Audio/GUI/BoxEnter": Sound(box_enters, 0.8),
    "Audio/GUI/BoxWait": Sound(lambda: ready_to_loop(box_waits()), 0.2, LOOP_RATE),
    "Audio/GUI/BoxOpen": Sound(box_opens, 0.75),
    "Audio/GUI/BoxClose": Sound(box_closes, 0.8),
    "Audio/GUI/Coins": Sound(coins, 0.65),
    "Audio/GUI/Lever": Sound(lever, 0.8),
    "Audio/GUI/Spinning": Sound(lambda: ready_to_loop(wheel()), 0.4, LOOP_RATE),
    "Audio/GUI/Tally": Sound(lambda: ready_to_loop(tally()), 0.32, LOOP_RATE),
    "Audio/GUI/Match": Sound(lambda: play(69676, run(0, 0.09, 784, 1047)), 0.6),
    "Audio/GUI/Reveal": Sound(reveal, 0.46),
    "Audio/GUI/Prize": Sound(lambda: play(74969, run(0, 0.035, 1047, 1319, 1568)), 0.75),
    "Audio/GUI/Award": Sound(
        lambda: play(95696, run(0, 0.08, 392, 523, 659, 784) + run(0.32, 0, 523, 1047) + glitter(0.4, 8)), 0.65),
    # Two notes announce a possible upgrade. The tune for the finished upgrade repeats them.
    "Audio/GUI/UpgradeReady": Sound(lambda: play(70558, run(0, 0.1, 784, 1319)), 0.5),
    "Audio/GUI/Upgraded": Sound(lambda: play(97460, run(0, 0.1, 523, 784, 1319) + run(0.3, 0.01, 1047, 1568)), 0.8),
}
