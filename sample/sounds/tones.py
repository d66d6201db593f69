"""Sounds as lists of samples."""
import math
import random

RATE = 22050


def resonate(samples, pitch, width):
    """Keeps a band of `width` hertz around `pitch`."""
    decay = math.exp(-math.pi * width / RATE)
    a, b = 2 * decay * math.cos(2 * math.pi * pitch / RATE), -decay * decay
    last = before = 0.0
    for sample in samples:
        last, before = sample * (1 - decay) + a * last + b * before, last
        yield last


def swell(time, seconds):
    return min(time / 0.25, 1) * min(max(seconds - time, 0) / (seconds * 0.6), 1) ** 1.5


def applause(people, seconds, cheer):
    """Everybody has their own hands, pace and distance; a cheer is breath shaped like an open vowel."""
    chance = random.Random(people)
    mix = [0.0] * int(seconds * RATE)
    for _ in range(people):
        burst = (chance.uniform(-1, 1) * math.exp(-i / (0.006 * RATE)) for i in range(int(0.04 * RATE)))
        clap = list(resonate(burst, chance.uniform(800, 2600), chance.uniform(500, 1100)))
        nearness, pace, time = chance.uniform(0.25, 1) ** 2, chance.uniform(0.17, 0.29), chance.uniform(0, 0.35)
        while time < seconds - 0.05:
            start, loudness = int(time * RATE), nearness * swell(time, seconds) * chance.uniform(0.7, 1)
            for i, sample in enumerate(clap):
                mix[start + i] += sample * loudness
            time += pace * chance.uniform(0.9, 1.1)
    for pitch in (620, 1080):
        breath = resonate((chance.uniform(-1, 1) for _ in mix), pitch, 260)
        for i, sample in enumerate(breath):
            mix[i] += sample * cheer * swell(i / RATE, seconds * 0.8)
    return mix


def chime(pitches, step=0.06, seconds=1.1):
    mix = [0.0] * int(seconds * RATE)
    for place, pitch in enumerate(pitches):
        start = int(place * step * RATE)
        for i in range(len(mix) - start):
            turn = 2 * math.pi * pitch * i / RATE
            mix[start + i] += (math.sin(turn) + 0.25 * math.sin(2 * turn)) * min(i / 60, 1) * math.exp(-6.5 * i / RATE)
    return mix


def thud(pitch, overtones, seconds, fading):
    """A soft blow. It sinks a little, and each overtone dies away sooner than the one below it."""
    turn = 0.0
    for i in range(int(seconds * RATE)):
        time = i / RATE
        turn += 2 * math.pi * pitch * (1 + 0.25 * math.exp(-30 * time)) / RATE
        tones = (loudness * math.sin(place * (turn + place)) * math.exp(-fading * (0.7 + 0.3 * place) * time)
                 for place, loudness in enumerate(overtones, 1))
        yield sum(tones) * min(i / 40, 1)


def heartbeat():
    mix = [0.0] * RATE
    for begin, pitch, loudness in ((0, 62, 1), (0.28, 72, 0.75)):
        for i, sample in enumerate(thud(pitch, (0.7, 0.7, 1, 0.9, 0.6, 0.3), 0.4, 8), int(begin * RATE)):
            mix[i] += sample * loudness
    return mix


def landing(pitch, rustle, seed):
    """A ball on grass: the ground, and blades that rustle for a moment."""
    chance = random.Random(seed)
    breath = (chance.uniform(-1, 1) * math.exp(-i / (0.022 * RATE)) for i in range(int(0.45 * RATE)))
    blades = resonate(breath, 1700, 1100)
    return [ground + rustle * blade for ground, blade in zip(thud(pitch, (1, 0.5, 0.2), 0.45, 26), blades)]
