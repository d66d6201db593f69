"""Sounds as arrays of samples, between -1 and 1 once they are saved."""
import typing

import numpy as np
from scipy import signal

RATE = 44100  # samples a second, unless a sound is content with fewer
LOOP_RATE = 48000  # the game's own rate: it converts other rates, and loses their last hundredth of a second


class Sound(typing.NamedTuple):
    """One of the files in resources/."""
    make: typing.Callable[[], np.ndarray]
    peak: float  # of 1, the loudest that a file can hold
    rate: int = RATE
    quality: int = 2  # of the compression, -1 to 10


def times(seconds, rate=RATE):
    return np.arange(int(seconds * rate)) / rate


def noise(chance, seconds, rate=RATE):
    return np.array([chance.uniform(-1, 1) for _ in range(int(seconds * rate))])


def resonate(samples, pitch, width, rate=RATE):
    """Keeps a band of `width` hertz around `pitch`."""
    decay = np.exp(-np.pi * width / rate)
    return signal.lfilter([1 - decay], [1, -2 * decay * np.cos(2 * np.pi * pitch / rate), decay * decay], samples)


def keep(samples, low, high, rate=RATE):
    """Keeps what lies between two pitches; None: no limit on that side."""
    kind, limits = ("band", (low, high)) if low and high else ("high", low) if low else ("low", high)
    return signal.sosfilt(signal.butter(2, limits, kind, fs=rate, output="sos"), samples)


def modes(seconds, tones, rate=RATE):
    """What rings after a blow: for each tone its pitch, its loudness, and in how many seconds it falls by 60 dB."""
    time = times(seconds, rate)
    return sum(loudness * np.sin(2 * np.pi * pitch * time) * np.exp(-6.9 * time / fall)
               for pitch, loudness, fall in tones)


def add(mix, begin, samples, loudness=1, rate=RATE):
    """Mixes a sound into a longer one, `begin` seconds after its start. What exceeds the longer one is cut off."""
    start = int(begin * rate)
    part = mix[start:start + len(samples)]
    part += loudness * samples[:len(part)]


def ready_to_loop(samples):
    """Converts to `LOOP_RATE`, so that the end still leads into the beginning."""
    return signal.resample(samples, round(len(samples) * LOOP_RATE / RATE))


def soften(samples, into=0.001, out=0.02, rate=RATE):
    """Leads a sound in and out of silence, so that neither end clicks."""
    shape = np.ones(len(samples))
    for seconds, part in ((into, shape), (out, shape[::-1])):
        count = int(seconds * rate)
        part[:count] *= 0.5 - 0.5 * np.cos(np.pi * np.arange(count) / count)
    return samples * shape


def chime(pitches, step=0.06, seconds=1.1, rate=RATE // 2):
    mix = np.zeros(int(seconds * rate))
    time = times(seconds, rate)
    for place, pitch in enumerate(pitches):
        turn = 2 * np.pi * pitch * time
        tone = np.sin(turn) + 0.25 * np.sin(2 * turn)
        add(mix, place * step, tone * np.minimum(time * rate / 60, 1) * np.exp(-6.5 * time), rate=rate)
    return mix


def thud(pitch, overtones, seconds, fading, rate=RATE // 2):
    """A soft blow. It sinks a little, and each overtone dies away sooner than the one below it."""
    time = times(seconds, rate)
    turn = np.cumsum(2 * np.pi * pitch * (1 + 0.25 * np.exp(-30 * time)) / rate)
    tones = (loudness * np.sin(place * (turn + place)) * np.exp(-fading * (0.7 + 0.3 * place) * time)
             for place, loudness in enumerate(overtones, 1))
    return sum(tones) * np.minimum(time * rate / 40, 1)
