"""The applause of the spectators, and a heartbeat before the last putt."""
import random

import numpy as np

from tones import RATE, Sound, add, noise, resonate, thud, times


def swell(time, seconds):
    return np.minimum(time / 0.25, 1) * np.minimum(np.maximum(seconds - time, 0) / (seconds * 0.6), 1) ** 1.5


def applause(people, seconds, cheer, rate=RATE // 2):
    """Everybody has their own hands, pace and distance; a cheer is breath shaped like an open vowel."""
    chance = random.Random(people)
    mix = np.zeros(int(seconds * rate))
    for _ in range(people):
        pitch, width = chance.uniform(800, 2600), chance.uniform(500, 1100)
        clap = resonate(noise(chance, 0.04, rate) * np.exp(-times(0.04, rate) / 0.006), pitch, width, rate)
        nearness, pace, time = chance.uniform(0.25, 1) ** 2, chance.uniform(0.17, 0.29), chance.uniform(0, 0.35)
        while time < seconds - 0.05:
            add(mix, time, clap, nearness * swell(time, seconds) * chance.uniform(0.7, 1), rate)
            time += pace * chance.uniform(0.9, 1.1)
    for pitch in (620, 1080):
        breath = resonate(noise(chance, seconds, rate), pitch, 260, rate)
        mix += breath * cheer * swell(times(seconds, rate), seconds * 0.8)
    return mix


def heartbeat(rate=RATE // 2):
    mix = np.zeros(rate)
    for begin, pitch, loudness in ((0, 62, 1), (0.28, 72, 0.75)):
        add(mix, begin, thud(pitch, (0.7, 0.7, 1, 0.9, 0.6, 0.3), 0.4, 8, rate), loudness, rate)
    return mix


SOUNDS = {
    "Audio/Game/Applause/Birdie": Sound(lambda: applause(14, 2.8, 0), 0.5, RATE // 2),
    "Audio/Game/Applause/Eagle": Sound(lambda: applause(32, 3.4, 0.35), 0.65, RATE // 2),
    "Audio/Game/Applause/DoubleEagle": Sound(lambda: applause(55, 4.2, 0.8), 0.8, RATE // 2),
    "Audio/Game/Applause/Ace": Sound(lambda: applause(60, 4.2, 0.9), 0.8, RATE // 2),
    "Audio/Game/Applause/HoleInOne": Sound(lambda: applause(85, 5, 1.3), 0.84, RATE // 2),
    "Audio/Game/Ambient/Heartbeat": Sound(heartbeat, 0.2, RATE // 2),
}
