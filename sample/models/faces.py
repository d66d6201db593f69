"""Faces, measured from the point between the ears. Eyes, brows and mouth are drawings laid on the head."""
import dataclasses

import numpy as np

from clay import blend, both_sides, carve, common, dab, egg, loft, sheet, strand
from maths import X, Y, Z, ramp, turn, unit
from rig import b


@dataclasses.dataclass
class Face:
    iris: str
    jaw: float = 1  # width; this and the next five are multiples of the usual size
    chin: float = 1
    cheeks: float = 1
    nose: float = 1
    eyes: float = 1
    brows: float = 1
    slant: float = 0  # of the eyes' outer corners, upwards
    arch: float = 1  # of the brows
    teeth: float = 1  # 0: the lips are closed
    smirk: float = 0
    lips: str = b("E6C9D6", "DD88A4")  # multiplied by the colour of the skin
    beard: bool = False
    freckles: bool = False
    glasses: str = ""


CALM = Face(b("4A6478", "5C3A1E"), eyes=0.92, teeth=0, arch=0.8, chin=1.03)
BRIGHT = Face(b("5C3A1E", "2F7468"))
BOLD = b(Face("3A2414", jaw=1.14, nose=1.16, eyes=0.84, brows=1.35, arch=0.5, teeth=0.7, beard=True),
         Face("3A2414", jaw=0.93, chin=1.05, cheeks=1.5, eyes=0.9, brows=1.35, slant=0.009, arch=1.5, teeth=0, smirk=0.008,
              lips="D23A5C"))
GENTLE = Face(b("4E7A4A", "3F72A8"), jaw=1.09, chin=0.93, cheeks=1.7, nose=0.86, eyes=1.1, brows=0.8, slant=-0.004,
              arch=1.3, teeth=0.55, freckles=True, glasses=b("22343C", "8E3B46"))
FACES = (CALM, BRIGHT, BOLD, GENTLE)


def skull(p):
    return egg(p, (0, 0.085, -0.025), (0.3, 0.335, 0.355))


def skin(p, face=BRIGHT):
    q = both_sides(p)
    chin = b([(-0.425, 0.095, 0.28, 0.13), (-0.37, 0.158, 0.302, 0.02), (-0.27, 0.24, 0.312, -0.09)],
             [(-0.4, 0.065, 0.26, 0.14), (-0.35, 0.132, 0.288, 0.05), (-0.27, 0.212, 0.308, -0.05)])
    chin = [(y * face.chin ** power, half * face.jaw ** (2 * power), *depth)
            for (y, half, *depth), power in zip(chin, (1, 1, 0.3))]
    jaw = loft(p, chin + [(-0.17, 0.268, 0.32, -0.16), (-0.05, 0.286, 0.312, -0.2), (0.1, 0.275, 0.315, -0.2),
                          (0.25, 0.2, 0.25, -0.2)], 2.1, b(0.05, 0.07))
    d = blend(0.04, skull(p), jaw)
    d += 0.024 * dab(q, (0.1, 0.005, 0.31), (0.1, 0.07, 0.12))  # sockets
    d -= 0.012 * dab(q, (0.125, 0, 0.28), (0.055, 0.045, 0.1))  # eyeballs
    d -= 0.018 * face.cheeks * dab(q, (0.155, -0.125, 0.27), (0.08, 0.065, 0.1))
    d -= b(0.012, 0.004) * face.brows * dab(q, (0.1, 0.095, 0.31), (0.13, 0.04, 0.1))
    d -= 0.014 * dab(p, (0, -0.225, 0.32), (0.09, 0.055, 0.1))  # mouth
    d -= 0.012 * dab(p, (0, b(-0.37, -0.345) * face.chin, 0.3), (0.08, 0.04, 0.1))
    tip = (0, -0.108, b(0.352, 0.342) + 0.06 * (face.nose - 1), b(0.037, 0.03) * face.nose)
    nose = blend(0.025, strand(p, (0, 0.01, 0.28, b(0.03, 0.024)), tip),
                 egg(q, (b(0.04, 0.031) * face.nose, -0.124, 0.326), np.array((0.03, 0.024, 0.03)) * b(1, 0.82)))
    e = (q - (0.315, -0.045, -0.015)) @ turn(Y, -38) @ turn(X, -14) / b(1, 0.88)
    ear = common(0.02, egg(e, 0, (0.031, 0.085, 0.062)), -egg(e, (0.036, 0.002, 0.002), (0.028, 0.055, 0.035)))
    neck = strand(p, (0, -0.15, -0.05, b(0.175, 0.135)), (0, -0.7, -0.085, b(0.172, 0.132)))
    return blend(0.04, blend(0.035, blend(0.02, d, ear), nose), neck)


U = -np.cos(np.linspace(0, np.pi, 11))  # across a drawing, closer together at its ends
ARC = np.maximum(1 - U * U, 0)


def eyes(head, face):
    x, level = 0.128 + b(0.064, 0.069) * U, -0.01 + (b(0.001, 0.007) + face.slant) * U
    top = level + b(0.042, 0.051) * face.eyes * ARC ** 0.58 * (1 - 0.1 * U)
    low = level - b(0.02, 0.025) * face.eyes * ARC ** 0.7

    def disc(cx, cy, r, paint, u=U):
        at, half = cx + r * u, r * np.sqrt(np.maximum(1 - u * u, 0))
        return head.decal(at, np.maximum(cy - half, np.interp(abs(at), x, low)),
                          np.minimum(cy + half, np.interp(abs(at), x, top)), paint, rows=2)

    wing = x + (b(0.004, 0.014) + face.slant) * U * (U > 0)
    brow = b(0.1, 0.112) - b(0.016, 0.02) * face.arch * (U + 0.05) ** 2 - 0.004 * U
    thick = b(0.033, 0.02) * face.brows * (1 - 0.7 * ramp(U, 0, 1.1)) * (0.5 + 0.5 * ARC ** 0.25)
    half = [head.decal(x, top, top + b(0.02, 0.027) * ARC ** 0.4, "SkinShade", rows=2),
            head.decal(x, low, top, "White"), disc(0.123, 0.003, b(0.037, 0.041), "Iris"),
            disc(0.123, 0.004, b(0.021, 0.025), "Pupil"),
            head.decal(wing, top - 0.003, top + b(0.008, 0.015) * (0.65 + 0.4 * U), "Lash", 0.003, 2),
            head.decal(0.135 + 0.08 * U, brow - thick / 2, brow + thick / 2, "HairBrow", 0.005 * max(face.brows, 1) ** 2, 2 + (face.brows > 1))]
    glints = [disc(0.123 + side * 0.014, 0.012, 0.008, "White", U[::2]).pair()[side < 0] for side in (1, -1)]
    return [mesh for part in half for mesh in part.pair()] + glints


def mouth(head, face):
    x = b(0.102, 0.092) * (0.88 + 0.12 * face.teeth) * U
    smile = b(-0.228, -0.216) - 0.01 * (1 - face.teeth) + 0.019 * U * U + (b(0.004, 0) + face.smirk) * U
    gap, teeth = smile - (0.003 + b(0.03, 0.026) * face.teeth) * ARC ** 0.65, smile - 0.004 * U * U
    bow = b(0.007, 0.016) * ARC ** 0.7 * (1 - 0.3 * (abs(U) < 0.1))
    drawings = [head.decal(x * 1.04, gap - b(0.017, 0.025) * ARC ** 0.7, smile + bow, "SkinLips", 0.003),
                head.decal(x * 1.04, gap - 0.001, smile + 0.003, "Mouth", rows=2)]
    if face.teeth:
        drawings.append(head.decal(x * 0.88, teeth - b(0.025, 0.022) * face.teeth * ARC ** 0.4, teeth, "White", rows=2))
    return drawings


def freckles(head):
    u = U[[0, 3, 7, 10]]
    half = 0.0065 * np.sqrt(1.1 - u * u)
    spots = ((0.075, -0.082), (0.115, -0.098), (0.15, -0.085), (0.145, -0.12), (0.185, -0.105))
    return [mesh for x, y in spots for mesh in head.decal(x + 0.007 * u, y - half, y + half, "SkinFreckle", rows=2).pair()]


def wire(line, radius, paint):
    along = unit(np.gradient(line, axis=0))
    side = unit(np.cross(along, (0.3, 0.1, 1)))
    a = np.radians([0, 90, 180, 270])[:, None, None]
    return sheet(line + radius * (np.cos(a) * side + np.sin(a) * np.cross(along, side)), paint, closed=True)


def glasses():
    a = np.linspace(0, 2 * np.pi, 17)
    x = 0.132 + 0.095 * np.sign(np.cos(a)) * abs(np.cos(a)) ** 0.8
    rim = np.c_[x, 0.073 * np.sin(a), 0.365 - 1.1 * x * x]
    side = np.array([rim[0] + 0.02 * Y, (0.28, 0.025, 0.24), (0.312, 0.03, 0.1), (0.312, 0.035, -0.02)])
    bridge = np.array([(0, 0.028, 0.368), rim[8] + 0.018 * Y])
    return [mesh for line in (rim, side, bridge) for mesh in wire(line, 0.009, "Frame").pair()]


def beard(face):
    def field(p):
        q = both_sides(p)
        upper = np.interp(q[:, 0], (0, 0.09, 0.15, 0.23, 0.275), (-0.163, -0.172, -0.215, -0.17, -0.02))
        lips = egg(p * (1, 1, 0), (0, -0.243, 0), (0.108, 0.05, 1))
        return common(0.02, skin(p, face) - 0.02, p[:, 1] - upper, -lips, 0.045 - p[:, 2],
                      -0.47 + 0.8 * np.maximum(0.17 - p[:, 2], 0) - p[:, 1])

    return carve(field, (-0.36, -0.54, -0.02), (0.36, 0.04, 0.42), 0.007, 620, "Hair", lambda p: skin(p, face) + 0.006, True)


def make(face, chest):
    """Returns the head's parts, with the neck and the chest that an open collar shows, and their colours."""
    bib = lambda p: common(0.03, chest(p) + 0.022, egg(p, (0, -0.62, 0), (b(0.23, 0.19), 0.26, 0.32)))
    head = carve(lambda p: blend(0.05, skin(p, face), bib(p)), (-0.42, -0.94, -0.44), (0.42, 0.46, 0.44), 0.007, 2000,
                 "Skin", lambda p: p[:, 1] + 0.62 + 0.22 * ramp(p[:, 2], 0, 0.15), True, 0.014)
    head.cut(lambda p: p[:, 1] + 0.48)
    parts = [head] + eyes(head, face) + mouth(head, face)
    parts += (freckles(head) if face.freckles else []) + (glasses() if face.glasses else [])
    parts += [beard(face)] if face.beard else []
    for stud in b([], [np.array([0.318, -0.105, 0.012])]):
        parts += carve(lambda p: egg(p, stud, 0.018), stud - 0.04, stud + 0.04, 0.004, 40, "Trim").pair()
    return parts, dict(SkinShade="E2D3CD", SkinFreckle="CDB4A4", SkinLips=face.lips, Mouth="5A2424", Iris=face.iris,
                       Pupil="120E0E", Lash="2A1812", HairBrow="B4AAAA", Trim="F4B938", Frame=face.glasses)
