"""The venue's bays: targets, streaks and the clock.

Players hear dozens of these sounds in a minute, often several at once, so all are in C major and sound well together.
Hits are played on wooden bars: the better the shot, the more notes. The clock is a horn, which plays the fifth as a
warning and the keynote when time is up.
"""
import functools

import numpy as np

from tones import Sound, add, modes, soften, times

C4, E4, G4, C5, E5, G5, C6, E6, G6 = 262, 330, 392, 523, 659, 784, 1047, 1319, 1568


def bar(pitch):
    """Wood over a pipe, tuned like a marimba's. A second tone, slightly out of tune, makes it warmer."""
    tones = (1, 1, 1.5), (1.003, 0.3, 1.5), (2, 0.15, 1), (4, 0.25, 0.3), (10, 0.06, 0.08)
    return soften(modes(2, [(pitch * place, loudness, fall) for place, loudness, fall in tones]), 0.003)


def muted(pitch):
    """A bar with a hand on it."""
    return soften(modes(0.5, ((pitch, 1, 0.3), (pitch * 2, 0.3, 0.2), (pitch * 4, 0.15, 0.06))), 0.004)


def horn(pitch, seconds):
    time = times(seconds + 0.5)
    tone = sum(np.sin(2 * np.pi * pitch * place * time) / place ** 1.5 for place in (1, 2, 3, 4))
    return tone * np.minimum(time / 0.006, 1) * np.exp(-np.maximum(time - seconds, 0) / 0.05)


def run(step, *pitches, begin=0):
    return [(begin + place * step, bar, pitch) for place, pitch in enumerate(pitches)]


def play(length, notes):
    mix = np.zeros(length)
    for begin, instrument, *how in notes:
        add(mix, begin, instrument(*how))
    return soften(mix, 0.002, 0.05)


TUNES = {  # the length in samples, the peak, and the notes: when, on what, and how
    "TargetMiss": (15434, 0.55, [(0, muted, G4)]),
    "TargetRing": (61298, 0.7, run(0.07, C5, G5)),
    "TargetCenter": (78938, 0.78, run(0.06, C5, E5, G5, C6)),
    "TargetStreak": (81584, 0.75, run(0.055, C5, E5, G5, C6, E6, G6)),
    "BonusMiss": (26460, 0.55, [(0, muted, G4), (0.14, muted, E4)]),
    "BonusHit": (102752, 0.8, run(0.06, G4, C5, E5, G5, C6, E6, G6) + run(0.035, C4, G4, E5, C6, G6, begin=0.44)),
    "LastSeconds": (57770, 0.4, [(0, horn, E5, 0.06), (0.13, horn, E5, 0.06), (0.26, horn, G5, 0.25)]),
    "Countdown": (20286, 0.42, [(0, horn, G5, 0.1)]),
    "TimeUp": (98783, 0.7, [(0, horn, C5, 0.6), (0, horn, G5, 0.6), (0, horn, C6, 0.6), *run(0.06, C5, E5, G5, C6)]),
}
SOUNDS = {f"Audio/Game/Venue/{name}": Sound(functools.partial(play, length, notes), peak)
          for name, (length, peak, notes) in TUNES.items()}
