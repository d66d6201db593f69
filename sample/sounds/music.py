"""The three pieces of music, from their notes to the room they're played in.

A line of a score is a bar. "A4/.5" lasts half a beat, and so do the notes after it until a length is written again;
"G3+B3" sound together, and "-" is a rest."""
import random
import typing

import numpy as np
from scipy import signal

from tones import LOOP_RATE, RATE, Sound, keep, modes, noise, ready_to_loop, resonate, soften, thud, times

BEATS = 4  # in a bar


class Part(typing.NamedTuple):
    instrument: typing.Callable[[float, float], np.ndarray]  # of a pitch in hertz and a length in seconds
    loudness: float
    score: str
    held: int = 0  # beats until the hand moves on, strings ringing as long as it stays; 0: notes end as written


def hertz(name):
    halves = "C C# D D# E F F# G G# A Bb B".split().index(name[:-1]) + 12 * int(name[-1])
    return 440 * 2 ** ((halves - 57) / 12)


def notes(part):
    """For each note the beats where it begins and ends, and its pitch."""
    for place, line in enumerate(part.score.strip().splitlines()):
        beat, length, struck = place * BEATS, 1, []
        for word in line.split():
            names, _, written = word.partition("/")
            length = float(written or length)
            struck += [(beat, beat + length, name) for name in names.split("+") if name != "-"]
            beat += length
        for beat, end, name in struck:
            if part.held:
                again = [later for later, _, other in struck if later > beat and other == name]
                end = min([(beat // part.held + 1) * part.held, *again])
            yield beat, end, hertz(name)


def play(parts, seconds, clock):
    """`clock` converts beats to seconds. Notes that still ring at the end continue at the beginning, as in a loop."""
    chance = random.Random(1)
    mix = np.zeros(round(seconds * RATE))
    for part in parts:
        for beat, end, pitch in notes(part):
            accent = 1 if beat % 1 == 0 or end - beat >= 1 else 0.8 if beat % 0.5 == 0 else 0.65
            sound = part.instrument(pitch, clock(end) - clock(beat)) * part.loudness * accent * chance.uniform(0.8, 1)
            start = round((clock(beat) + chance.uniform(0, 0.012)) * RATE)
            mix[np.arange(start, start + len(sound)) % len(mix)] += sound
    return mix + echo(mix)


def echo(mix):
    """The echo of a small room with soft walls. It leaves out the bass, which would blur."""
    answer = keep(noise(random.Random(1), 1.1) * np.exp(-times(1.1) / 0.16), 300, 3000)
    answer *= 0.3 / np.linalg.norm(answer)
    return np.fft.irfft(np.fft.rfft(mix) * np.fft.rfft(answer, len(mix)), len(mix))


def string(pitch, seconds, place, bright, fall, out):
    """Plucked at a `place` along its length, so that overtones which rest there are missing. It swings in two planes;
    the wood takes less from one of them, which lasts longer and is tuned a hair higher."""
    tones = []
    for count in range(1, int(5000 / pitch)):
        loudness = np.sin(np.pi * count * place) / count * np.exp(-count * pitch / bright)
        fading = fall * (220 / pitch) ** 0.5 / (1 + 0.3 * count)
        tones += (count * pitch, loudness, fading), (count * pitch * 1.0006, 0.3 * loudness, 2 * fading)
    return soften(modes(seconds + out, tones), 0.004, out)


def bar(pitch, seconds, overtones, out):
    """A bar of wood or metal, struck with a soft mallet. Short bars fade sooner."""
    fading = (440 / pitch) ** 0.5
    tones = [(pitch * place, loudness, fall * fading) for place, loudness, fall in overtones]
    return soften(modes(seconds + out, tones), 0.003, out)


def guitar(pitch, seconds):
    return string(pitch, seconds, 0.22, 2200, 6, 0.12)


def bass(pitch, seconds):
    return string(pitch, seconds, 0.3, 600, 5, 0.08)


def marimba(pitch, seconds):
    return bar(pitch, max(seconds, 0.6), ((1, 1, 1.1), (4, 0.25, 0.25), (9.8, 0.05, 0.06)), 0.1)


def vibraphone(pitch, seconds):
    tone = bar(pitch, seconds, ((1, 1, 9), (4, 0.2, 1.6), (10, 0.03, 0.2)), 0.35)
    return tone * (1 + 0.18 * np.sin(2 * np.pi * 4.6 * np.arange(len(tone)) / RATE))


def piano(pitch, seconds):
    """An electric piano."""
    return bar(pitch, seconds, ((1, 1, 3), (2, 0.3, 1.6), (3, 0.12, 0.9), (4, 0.05, 0.6), (7, 0.05, 0.15)), 0.1)


def strings(pitch, seconds):
    """Three bows, slightly out of tune."""
    tones = [(pitch * count * bow, count ** -1.6, np.inf) for count in range(1, 7) for bow in (0.9985, 1, 1.0019)]
    return soften(modes(seconds + 0.9, tones), 0.9, 0.9)


def drum(pitch, _):
    return thud(pitch, (1, 0.35, 0.12), 0.4, 14, RATE)


def shaker(pitch, _):
    sand = keep(noise(random.Random(1), 0.12), pitch * 0.8, pitch * 1.5)
    return soften(sand * np.exp(-times(0.12) / 0.035), 0.02, 0.04)


def snap(pitch, _):
    return 3 * soften(resonate(noise(random.Random(1), 0.15) * np.exp(-times(0.15) / 0.015), pitch, 600), out=0.05)


# For tournaments, a morning by the sea: Dmaj9, G6, F#m7, Bm7, Em9, Gm6, D over A, A9sus.
MORNING = (
    Part(bass, 0.6, """
        D2/1.5 A2/.5 D2/1.5 F#2/.5
        G2/1.5 D2/.5 G2/1 A2
        F#2/1.5 C#3/.5 F#2/1.5 A2/.5
        B2/1.5 F#2/.5 B2/1 F#2
        E2/1.5 B2/.5 E2/1.5 D2/.5
        G2/1.5 D2/.5 G2/1.5 Bb2/.5
        A2/1.5 F#2/.5 A2/1.5 B2/.5
        A2/1.5 E2/.5 A2/1 E2"""),
    Part(guitar, 0.38, """
        F#3+E4/.75 A3/.25 C#4/1 E4/.75 A3/.25 C#4/1
        G3+E4/.75 B3/.25 D4/1 E4 B3
        A3+F#4/.75 C#4/.25 E4/1 F#4/.75 C#4/.25 E4/.5 F#4
        A3+F#4/.75 B3/.25 D4/1 F#4/.5 D4 B3 A3
        G3+F#4/1.5 B3/.5 D4/1.5 B3/.5
        G3+E4/1.5 Bb3/.5 D4/1 Bb3
        F#3+E4/.75 A3/.25 D4/1 E4/.75 A3/.25 D4/1
        G3+E4/.75 B3/.25 D4/1 E4/.5 D4 B3 G3""", 4),
    Part(vibraphone, 0.5, """
        - A4/.5 C#5 E5/2
        -/1.5 D5/.25 E5 B4/2
        -/.5 A4 C#5 E5/.75 F#5/1.75
        - E5/.5 D5/.75 A4/1.75
        -
        -
        -/.5 A4 D5 F#5/.75 E5/.5 D5/1.25"""),
    Part(marimba, 0.8, """
        -
        -
        -
        -
        -/.5 B4 D5/.25 E5/.75 F#5/.5 E5 D5
        - D5/.25 E5/.5 Bb4/.75 G4/1
        -
        -/1.5 E5/.25 F#5 E5/.5 B4/1"""),
    Part(strings, 0.07, """
        -
        -
        C#4+E4+A4/4
        D4+F#4+A4/4
        D4+F#4+B4/4
        D4+E4+Bb4/4
        D4+F#4+A4/4"""),
    Part(shaker, 1, "-\n" * 4 + "-/.5 E8 - E8/.25 E8 -/.5 E8 - E8\n" * 4),
)

# For the range in the evening: Em9 for two bars, Cadd9, D6/9, Gmaj9, Bm7, Am9, B7.
EVENING = (
    Part(bass, 0.65, """
        E2/.75 - E2/1 B2/.5 D3 B2
        E2/.75 - E2/1 G2/.5 E2 D2
        C2/.75 - C2/1 G2/.5 C3 G2
        D2/.75 - D2/1 A2/.5 D2 F#2
        G2/.75 - G2/1 D3/.5 B2 G2
        B2/.75 - B2/1 F#2/.5 B2 A2
        A2/.75 - A2/1 E2/.5 G2 A2
        B2/.75 - B2/1 F#2 D#2/.5"""),
    Part(piano, 0.3, """
        G3+D4+F#4/.5 -/.25 G3+D4+F#4/1 -/.75 G3+D4+F#4/.5
        -/.5 G3+D4+F#4/1.25 -/1.75 G3+D4+E4/.5
        -/.75 G3+D4+E4/1 -/.75 G3+D4+E4/.5
        -/.5 F#3+B3+E4/1.25 -/.75 F#3+A3+E4/.5
        F#3+B3+D4/.5 -/.25 F#3+B3+D4/1 -/.75 A3+B3+D4/.5
        -/.5 F#3+A3+D4/1.25 -/1.75 G3+C4+E4/.5
        -/.75 G3+C4+E4/1 -/.75 G3+C4+E4/.5
        -/.5 A3+E4+F#4/1.25 -/.25 A3+D#4+F#4/1.5"""),
    Part(marimba, 0.85, """
        -/.5 E5 D5/.25 B4/.75 -/.5 A4 B4
        - G4/.25 A4/.5 B4/.75
        -/.5 E5 D5/.25 G5/.75 -/.5 E5 D5
        - F#5/.25 E5/.5 A4/1.25
        -
        -
        -/.5 E5 D5/.25 C5/.75 -/.5 B4 A4
        - F#4/.25 A4/.5 B4/.75 -/1 D#5/.5"""),
    Part(vibraphone, 0.34, """
        -
        -
        -
        -
        -/.5 B4 D5 F#5/1.5 E5/.5 D5
        -/.5 D5 F#5 A5/1 F#5/.5 D5"""),
    Part(guitar, 0.4, """
        -
        -/2.5 D4/.25 E4 G4/.5 B4
        -
        -/2.5 D4/.25 E4 F#4/.5 B4
        D4/.5 G4/.25 B4 -/.5 D4/.25 G4 B4/.5 D4/.25 G4 B4/.5
        D4/.5 F#4/.25 A4 -/.5 D4/.25 F#4 A4/.5 D4/.25 F#4 A4/.5"""),
    Part(drum, 0.7, "A1/1.5 A1/.5 A1/2\n" * 8),
    Part(drum, 0.4, "- D4/1.5 G3/.5 - G3/.25 G3\n- D4/.75 D3 G3/1 G3/.25 G3\n" * 4),
    Part(snap, 0.8, "- E7 - E7\n" * 8),
    Part(shaker, 1.2, "-/.5 E8/.25 E8 -/.5 E8 - E8/.25 E8 -/.5 E8/.25 E8\n" * 8),
)

# For a round's end, the morning's tune with a final chord: Gmaj9, F#m7, Bm7, Em9, A9sus, D.
HOME = (
    Part(bass, 0.65, """
        G2/2.5 D2/.5 G2/1
        F#2/2 B2/1.5 F#2/.5
        E2/2 A2/1.5 E2/.5
        D2/5"""),
    Part(guitar, 0.4, """
        G3/.5 B3 D4 F#4 A4 F#4 D4 B3
        F#3/.5 A3 C#4 E4 F#3 B3 D4 F#4
        G3/.5 B3 D4 F#4 G3 B3 D4 E4""", 2),
    Part(guitar, 0.4, """
        -
        -
        -
        D3/.25 A3 D4/.5 F#4 A4/1 D5""", 17),
    Part(vibraphone, 0.5, """
        - A4/.5 D5 F#5/2
        E5/1.5 C#5/.5 D5/2
        -/.5 B4 D5 E5 F#5/1 E5
        D5/5"""),
    Part(vibraphone, 0.3, """
        -
        -
        -
        - A5/.5 F#5/3.5"""),
    Part(strings, 0.08, """
        D4+F#4+B4/4
        C#4+E4+A4/2 D4+F#4+A4
        D4+F#4+B4/2 D4+E4+B4
        D4+F#4+A4/5"""),
)


def loop(parts, tempo):
    """Eight bars with a little swing: every second sixteenth comes late."""
    return ready_to_loop(play(parts, 8 * BEATS * 60 / tempo,
                              lambda beat: (beat + 0.03 * np.sin(2 * np.pi * beat) ** 2) * 60 / tempo))


def ending(seconds, rate):
    """Slows down towards the last chord, and lets it fade."""
    mix = play(HOME, seconds + 3, lambda beat: beat * 60 / 96 + 0.02 * max(beat - 8, 0) ** 2)
    return signal.resample_poly(soften(mix[:round(seconds * RATE)], out=2), rate, RATE)


SOUNDS = {
    "Sound/tournamentLoop": Sound(lambda: loop(MORNING, 84), 0.54, LOOP_RATE, 0),
    "Sound/DrivingRangeMusicLoop": Sound(lambda: loop(EVENING, 108), 0.5, LOOP_RATE, 0),
    "Sound/roundSummary": Sound(lambda: ending(12.2, 32000), 0.65, 32000, 0),
}
