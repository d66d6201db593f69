"""What a ball meets."""
import random

import numpy as np

from tones import RATE, Sound, noise, resonate, thud, times


def landing(pitch, rustle, seed, rate=RATE // 2):
    """A ball on grass: the ground, and blades that rustle for a moment."""
    breath = noise(random.Random(seed), 0.45, rate) * np.exp(-times(0.45, rate) / 0.022)
    return thud(pitch, (1, 0.5, 0.2), 0.45, 26, rate) + rustle * resonate(breath, 1700, 1100, rate)


SOUNDS = {
    "Audio/Game/Ball/Turf1": Sound(lambda: landing(112, 1.5, 1), 0.6, RATE // 2),
    "Audio/Game/Ball/Turf2": Sound(lambda: landing(104, 1.5, 2), 0.58, RATE // 2),
    "Audio/Game/Ball/Green1": Sound(lambda: landing(165, 1.2, 3), 0.5, RATE // 2),
    "Audio/Game/Ball/Green2": Sound(lambda: landing(178, 1.2, 4), 0.5, RATE // 2),
}
