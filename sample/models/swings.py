"""The six kinds of swing. A backswing is keyed by power, a downswing by seconds, both from 0 to 1.

The client starts a downswing at CONTACT * (1 - power), so the club should be about there at that power.
"""
import dataclasses

import numpy as np

from maths import turn, unit
from motion import clip, key, on_ball, stance

CONTACT = 0.3
CLUB, PUTTER = 3.3, 2.64  # from the hands to the ball, as they are modelled


@dataclasses.dataclass
class Swing:
    states: str  # suffix of the states' names
    record: str  # prefix of the properties that fit the club to the swing
    stance: dict
    back: dict
    down: dict


def drive():
    address = key((0.05, 3.085, -0.27), (22, 2, 0), (33, 7, 4), (40, 4, 0), shaft=(0.06, -1, 1), shrug=8)
    top = key((-0.05, 3.05, -0.27), (20, -2, -44), (31, 7, -92), (38, 6, -18), (-0.6, 0.66, -0.46), (1, 0.2, -0.1),
              (0, -0.75, 0.65), elbows=0.45, knee=0.55)
    return Swing("Full", "drive", stance((-0.3, 0, -3.38), ((0.88, 0.55, 18), (-0.68, 0.57, -8)), CLUB), {
        0: address,
        0.17: key((-0.03, 3.075, -0.27), (22, 1, -14), (33, 7, -36), (40, 4, -5), (-0.7, -0.68, 0.28),
                  (-1, -0.05, 0.12), (0, 1, 0.3), knee=0.15, shrug=2),
        0.4: key((-0.07, 3.06, -0.27), (21, 0, -31), (32, 7, -70), (39, 5, -12), (-1, -0.03, -0.14),
                 (-0.12, 0.87, -0.48), (1, 0.1, 0.1), knee=0.4),
        1: top,
    }, {
        0: top,
        0.15: key((0.17, 3.0, -0.29), (21, 2, -6), (34, 9, -58), (42, 5, -10), (-1, -0.08, -0.05), (0.3, 0.8, -0.52),
                  (1, -0.3, 0.1), knee=0.1),
        0.245: key((0.3, 3.02, -0.3), (19, 7, 24), (35, 15, -16), (43, 7, -4), (-0.42, -0.88, 0.26), (-1, 0.22, -0.14),
                   (0.2, 1, 0.2), heel=8),
        CONTACT: key((0.36, 3.07, -0.3), (15, 10, 42), (35, 18, 18), (43, 10, 0), shaft=(-0.04, -1, 1), heel=18, shrug=4),
        0.35: key((0.46, 3.085, -0.25), (12, 10, 58), (31, 23, 56), (41, 14, 14), (0.78, -0.52, 0.34), (1, -0.1, 0.25),
                  (0, 1, -0.1), heel=35, knee=-0.2),
        0.44: key((0.53, 3.125, -0.18), (8, 7, 74), (24, 17, 88), (26, 15, 50), (0.96, 0.28, -0.06),
                  (0.05, 0.87, -0.48), (-1, 0, -0.2), heel=60, elbows=0, knee=-0.5),
        0.64: key((0.57, 3.16, -0.12), (3, 3, 86), (14, 9, 112), (10, 5, 80), (0.3, 0.68, -0.66), (-0.92, 0.05, 0.35),
                  (-0.2, -1, 0), 0.86, 75, 0.7, -0.9),
        1: key((0.58, 3.17, -0.1), (0, 2, 92), (9, 5, 122), (4, 1, 90), (0.0, 0.62, -0.78), (-0.43, -0.46, 0.8),
               (0, -0.9, -0.45), 0.74, 80, 1, -1),
    })


def iron():
    """Closer and steeper than the drive, short of parallel at the top, with the hands ahead of the ball."""
    address = key((0.05, 3.08, -0.3), (25, 1, 0), (38, 5, 3), (46, 3, 0), shaft=(-0.04, -1, 1), shrug=8)
    top = key((-0.01, 3.05, -0.3), (23, -2, -38), (35, 4, -86), (43, 4, -15), (-0.7, 0.62, -0.36), (0.8, 0.58, -0.2),
              (0.45, -0.6, 0.65), elbows=0.35, knee=0.45)
    return Swing("Close", "full", stance((-0.1, 0, -2.74), ((0.72, 0.55, 16), (-0.6, 0.57, -6)), 3.02), {
        0: address,
        0.18: key((0.0, 3.07, -0.3), (25, 1, -12), (38, 5, -35), (46, 3, -4), (-0.68, -0.7, 0.24), (-1, -0.03, 0.1),
                  (0, 1, 0.3), knee=0.12, shrug=2),
        0.45: key((-0.03, 3.06, -0.3), (24, 0, -27), (37, 5, -67), (45, 4, -10), (-1, -0.06, -0.1), (-0.12, 0.92, -0.38),
                  (1, 0.1, 0.1), knee=0.32),
        1: top,
    }, {
        0: top,
        0.15: key((0.17, 3.01, -0.31), (24, 1, -5), (38, 6, -54), (47, 4, -9), (-1, -0.15, -0.03), (0.15, 0.88, -0.44),
                  (1, -0.2, 0.1), knee=0.1),
        0.245: key((0.27, 3.02, -0.32), (22, 5, 22), (39, 11, -14), (48, 5, -3), (-0.38, -0.9, 0.22), (-1, 0.15, -0.1),
                   (0.2, 1, 0.2), heel=6),
        CONTACT: key((0.32, 3.06, -0.32), (18, 7, 38), (39, 13, 18), (48, 7, 0), shaft=(-0.15, -1, 1), heel=14, shrug=4),
        0.36: key((0.39, 3.085, -0.27), (15, 8, 54), (35, 20, 54), (45, 12, 14), (0.76, -0.58, 0.3), (1, -0.16, 0.2),
                  (0, 1, -0.1), heel=30, knee=-0.2),
        0.47: key((0.44, 3.125, -0.2), (10, 6, 70), (27, 16, 84), (30, 14, 48), (0.96, 0.25, -0.04), (0.1, 0.92, -0.38),
                  (-1, 0, -0.2), heel=55, elbows=0, knee=-0.5),
        0.7: key((0.47, 3.16, -0.14), (5, 3, 82), (17, 10, 104), (12, 6, 78), (0.42, 0.72, -0.55), (-0.9, 0.35, 0.15),
                 (-0.4, -1, 0), 0.88, 70, 0.6, -0.8),
        1: key((0.48, 3.17, -0.12), (2, 2, 87), (12, 7, 110), (5, 2, 88), (0.28, 0.66, -0.7), (-0.85, -0.1, 0.5),
               (0, -1, -0.2), 0.8, 76, 0.85, -0.9),
    })


def flop():
    """Wide, low and open; the wrists break early, the club slides under the ball, and the hands finish high."""
    address = key((0.03, 2.96, -0.38), (28, 1, 12), (39, 4, 10), (48, 2, 0), shaft=(0.1, -1, 1), shrug=8, knee=-0.1)
    top = key((0.04, 2.95, -0.38), (27, -1, -14), (37, 2, -68), (46, 3, -10), (-0.88, 0.45, -0.02), (0.62, 0.76, -0.16),
              (0.75, -0.5, 0.35), 0.96, elbows=0.15, knee=0.2)
    return Swing("Flop", "flop", stance((-0.3, 0, -2.7), ((0.86, 0.36, 32), (-0.66, 0.66, 6)), 2.9), {
        0: address,
        0.2: key((0.03, 2.96, -0.38), (28, 1, 3), (39, 3, -24), (48, 2, -3), (-0.55, -0.76, 0.34), (-1, 0.12, 0.22),
                 (0.1, 1, 0), shrug=3),
        0.5: key((0.04, 2.955, -0.38), (28, 0, -8), (38, 3, -52), (47, 3, -7), (-0.98, -0.12, 0.14), (-0.02, 0.97, -0.22),
                 (1, 0, 0), knee=0.1),
        1: top,
    }, {
        0: top,
        0.15: key((0.1, 2.93, -0.39), (28, 1, 4), (39, 4, -42), (48, 3, -6), (-0.95, -0.25, 0.18), (-0.05, 0.95, -0.26),
                  (1, 0, 0)),
        0.24: key((0.15, 2.93, -0.39), (27, 3, 20), (40, 7, -8), (49, 3, -2), (-0.42, -0.86, 0.3), (-1, -0.02, 0.12),
                  (0, 1, 0), knee=-0.1),
        CONTACT: key((0.18, 2.95, -0.39), (25, 4, 30), (39, 9, 18), (49, 4, 0), shaft=(0.09, -1, 1), heel=5, shrug=6,
                     knee=-0.15),
        0.39: key((0.27, 2.98, -0.34), (21, 6, 46), (35, 15, 50), (46, 9, 12), (0.72, -0.66, 0.2), (1, 0.05, 0),
                  (0, 1, 0.3), 0.97, 16, knee=-0.3),
        0.56: key((0.4, 3.06, -0.26), (14, 5, 64), (26, 13, 78), (24, 10, 52), (0.94, 0.2, -0.2), (0, 0.95, -0.3),
                  (-1, 0, 0.1), 0.92, 40, 0, -0.5),
        1: key((0.48, 3.12, -0.18), (6, 3, 76), (13, 8, 94), (-4, 12, 84), (0.68, 0.6, -0.42), (-0.62, 0.76, -0.15),
               (-0.8, -0.6, 0), 0.82, 58, 0.4, -0.7),
    })


def pitch():
    """From nine o'clock to three, on quiet legs."""
    address = key((0.08, 3.08, -0.3), (25, 0, 5), (38, 3, 4), (48, 2, 0), shaft=(-0.05, -1, 1), shrug=8)
    top = key((0.06, 3.07, -0.3), (24, -1, -18), (37, 3, -62), (47, 3, -8), (-1, -0.1, -0.04), (-0.2, 0.92, -0.32),
              (1, 0.15, 0.1), knee=0.22)
    return Swing("Pitch", "pitch", stance((-0.05, 0, -2.54), ((0.55, 0.48, 20), (-0.44, 0.58, 0)), 2.9), {
        0: address,
        0.32: key((0.07, 3.08, -0.3), (25, 0, -6), (38, 3, -30), (48, 2, -3), (-0.62, -0.75, 0.22), (-1, -0.06, 0.1),
                  (0, 1, 0.3), knee=0.1, shrug=3),
        1: top,
    }, {
        0: top,
        0.21: key((0.18, 3.05, -0.31), (24, 3, 14), (39, 6, -20), (49, 3, -3), (-0.5, -0.84, 0.2), (-1, 0.04, 0),
                  (0.1, 1, 0.2), heel=2),
        CONTACT: key((0.23, 3.07, -0.31), (22, 4, 27), (38, 8, 14), (49, 4, 0), shaft=(-0.13, -1, 1), heel=7, shrug=5),
        0.42: key((0.29, 3.1, -0.27), (18, 5, 46), (34, 14, 50), (44, 9, 16), (0.7, -0.68, 0.22), (1, -0.22, 0.16),
                  (0, 1, 0), heel=20, knee=-0.2),
        0.68: key((0.32, 3.14, -0.2), (11, 4, 62), (24, 12, 74), (22, 8, 58), (0.97, -0.16, -0.08), (0.5, 0.82, -0.26),
                  (-0.85, 0.5, -0.1), 0.95, 38, knee=-0.4),
        1: key((0.33, 3.15, -0.17), (8, 3, 68), (18, 9, 78), (10, 4, 78), (0.96, -0.2, -0.16), (0.36, 0.9, -0.26),
               (-0.9, 0.4, -0.1), 0.86, 44, knee=-0.45),
    })


def rocking(address, feet, axis, wrists, turning):
    """Poses in which shoulders, arms and club rock as one by an angle. Wrists and hips add their share of it."""
    k = on_ball(address, feet)

    def pose(swing, look=0, rise=0):
        arms, club = turn(axis, swing), turn(axis, swing * (1 + wrists * (1 if swing < 0 else 0.3)))
        return k | dict(hands=arms @ k["hands"], shaft=club @ k["shaft"], toe=club @ k["toe"],
                        pelvis=np.add(k["pelvis"], (-rise / 2, 0, turning * swing * (1 if swing > 0 else 0.3))),
                        chest=np.add(k["chest"], (-rise, (0.45 - turning / 2) * swing, (0.5 + turning / 2) * swing)),
                        head=np.add(k["head"], (-2 * rise, 0, look)))

    return pose


def chip():
    """Feet together, the weight in front, and hardly any wrist."""
    feet = stance((0.12, 0, -2.32), ((0.4, 0.46, 20), (-0.3, 0.58, 6)), 2.86)
    address = key((0.12, 3.1, -0.3), (24, -1, 8), (37, 0, 6), (50, 0, 0), shaft=(-0.14, -1, 1), reach=0.985, shrug=8)
    pose = rocking(address, feet, unit((0, 0.5, 1)), 0.9, 0.6)
    return Swing("Chip", "chip", feet, {0: pose(0), 0.4: pose(-20), 1: pose(-34)},
                 {0: pose(-34), CONTACT: pose(0), 0.55: pose(32, 12, 2), 1: pose(38, 55, 9)})


def putt():
    feet = stance((-0.08, 0, -1.8), ((0.52, 0.55, 4), (-0.52, 0.55, -4)), PUTTER)
    address = key((0.02, 3.11, -0.33), (25, 0, 0), (38, 3, 0), (54, 2, 0), reach=0.915, elbows=-0.6, shrug=8)
    pose = rocking(address, feet, (0, 0.3, 1), 0, 0)
    return Swing("Putt", "putt", feet, {0: pose(0), 0.4: pose(-8), 1: pose(-14)},
                 {0: pose(-14), CONTACT: pose(0), 0.6: pose(15, 6), 1: pose(16, 40)})


def idle(address):
    """Two breaths, and a look at the target during the second."""
    def moved(breath, sway=0, look=0):
        return address | dict(hips=np.add(address["hips"], (0.025 * sway, 0.008 * breath, 0)),
                              chest=np.add(address["chest"], (-1.1 * breath, 0, 0)), shrug=address["shrug"] + 0.6 * breath,
                              head=np.add(address["head"], (-0.6 * breath - 0.12 * look, 0.15 * look, look)))

    return {0: moved(0), 0.2: moved(1, 1), 0.45: moved(0), 0.6: moved(0.7, -0.6, 48), 0.74: moved(1, -1, 52),
            0.88: moved(0.3, -0.3), 1: moved(0)}


def swings():
    return [make() for make in (drive, iron, flop, pitch, chip, putt)]


def clips(swing):
    """Its three states: name, seconds, poses, and how the state behaves."""
    idling, back, down = (f"{step}_{swing.states}" for step in ("Idle", "Backswing", "Downswing"))
    return [(idling, 6, clip(idle(swing.back[0]), swing.stance, 41), {"tag": "Idle", "loop": True, "on.Backswing": back}),
            (back, 1, clip(swing.back, swing.stance, 31), {"tag": "Backswing", "speed": 0, "on.Idle": idling}),
            (down, 1, clip(swing.down, swing.stance, 61), {"tag": "Downswing", "leadIn": 0.1, "finishes": True,
                                                           "on.Idle": idling, "event.SwingContactMade": CONTACT})]


def club_fit(swing, size):
    """The swing's properties for the client. Shorter clubs are the same models with a shorter shaft."""
    modelled, reach = PUTTER if swing.record == "putt" else CLUB, round(swing.stance["club"] * size, 3)
    fit = dict(contactPointTime=CONTACT, totalSwingTime=1, shaftScale=[1, round(reach / modelled, 4), 1],
               clubheadOffset=[0, round(modelled - reach, 3), 0])
    return {f"{swing.record}.{name}": value for name, value in fit.items()}
