"""Clubs hang straight down from the hands. The ball lies their length below, just in front of the face."""
import numpy as np

from clay import blend, block, carve, common, egg, sheet, strand
from files import Model, material, picture, write_bundle
from maths import X, Y, Z, turn
from motion import BEHIND
from swings import CLUB, PUTTER

NECK = np.array([0, 0.115, -0.1])  # the shaft's end, from the point a club's length below the hands
FACE = -0.072  # x of the face, at the ball's back


def tube(rows, paint):
    a, end = np.linspace(0, 2 * np.pi, 8, endpoint=False), NECK - CLUB * Y
    return sheet(np.stack([np.c_[r * np.sin(a), 0 * a, r * np.cos(a)] + end * (y / end[1]) for y, r in rows], 1), paint, True)


def shaft():
    model = Model()
    grip = [tube([(-0.57, 0.02), (-0.55, 0.034), (0.28, 0.046), (0.3, 0.04), (0.305, 0.001)], "Grip")]
    for name, parts in dict(Shaft=[tube([(NECK[1] - CLUB, 0.015), (-0.4, 0.024)], "Shaft")], Grip=grip).items():
        model.node(name, mesh=model.mesh(name, parts, model.material(name)))
    return model


# Heads as they lie at address: the ball at the origin, the target towards +x, the toe towards +z.

def wooden(depth, height, width):
    def field(p):
        body = egg(p, (FACE - 0.45 * depth, height - 0.075, 0.01), (depth, height * 1.1, width))
        return common(0.03, body, p[:, 0] - FACE + 0.15 * p[:, 1], -0.068 - p[:, 1])

    return field


def blade(loft, height):
    def field(p):
        q = (p - (FACE + 0.005, -0.03, 0)) @ turn(Z, loft)
        outline = common(0.05, abs(q[:, 2] - 0.01) - 0.15, -0.04 - q[:, 1], q[:, 1] - height + 0.09 - 0.33 * q[:, 2])
        return common(0.012, outline, q[:, 0], -q[:, 0] - np.interp(q[:, 1], (-0.02, 0.04), (0.06, 0.03)))

    return field


def mallet(p):
    body = blend(0.02, block(p, (FACE - 0.035, -0.015, 0.02), (0.035, 0.05, 0.19)),
                 common(0.02, egg(p, (FACE - 0.05, -0.04, 0.02), (0.2, 0.2, 0.17)), abs(p[:, 1] + 0.04) - 0.025))
    return common(0.01, body, p[:, 0] - FACE)


def head(field, lie, colour, is_face, reach=CLUB):
    """The body has the material that another bundle may replace; the face stays bright metal."""
    upright = turn(X, 90 - lie)
    neck, up = upright.T @ NECK - BEHIND * X, upright.T @ Y
    whole = lambda p: blend(0.02, field(p), strand(p, (*(neck - 0.06 * up), 0.028), (*(neck + 0.12 * up), 0.024)))
    lump = carve(whole, (-0.46, -0.12, -0.32), (0.02, 0.24, 0.28), 0.006, 420, "Head", blur=0.008)
    for z in (-0.09, 0.11):
        lump.cut(lambda p: p[:, 2] - z)
    face = lump.within(is_face) & (abs(lump.points[lump.triangles, 2].mean(1) - 0.01) < 0.1)
    model, placed = Model(), lambda part: [part.moved(BEHIND * X - reach * Y, upright)]
    stripes = lambda p: 0.5 + np.c_[p[:, 0] + 0.1, p[:, 2]] * 1.6
    body = model.node("Head", mesh=model.mesh("Head", placed(lump.only(~face)), model.material("Head", colour),
                                              place_in_picture=stripes))
    model.node("Face", body, mesh=model.mesh("Face", placed(lump.only(face)), model.material("Face", "DDE5E8")))
    return model


def build_looks():
    """Other looks for the plain heads: a body colour with stripes."""
    looks = dict(gale=(0xB9323E, 0xF4B938, 2), breeze=(0xE6EEF2, 0x2F93D0, 4), ridge=(0xA85A2A, 0xF3DDB0, 8),
                 aurora=(0x4B2F8F, 0x4FE0C0, 4), tempest=(0x1B2026, 0xF0424F, 8), plumb=(0xC08457, 0xF3DDB0, 8),
                 sovereign=(0x14305A, 0xFFD066, 4))
    for name, (body, accent, every) in looks.items():
        stripes = picture(32, 32, lambda x, y: accent if (x + y) // 4 % every == 1 else body)
        materials = {f"{name}_{kind}Diffuse.material": material("Head", "FFFFFF", "stripes")
                     for kind in ("driver", "wood", "hybrid", "putter")}
        write_bundle(f"Clubs/Heads/{name}", {**materials, "stripes.png": stripes})


def build():
    front = lambda lean: lambda p: FACE - 0.014 - lean * (p[:, 1] + 0.03 * (lean > 0.2)) - p[:, 0]
    heads = dict(Driver=head(wooden(0.19, 0.066, 0.2), 42, "1C3A4A", front(0.15)),
                 Wood=head(wooden(0.16, 0.056, 0.17), 42, "26586A", front(0.15)),
                 Hybrid=head(wooden(0.11, 0.054, 0.16), 42, "3C4650", front(0.15)),
                 Iron=head(blade(26, 0.18), 48, "AEBBC0", front(0.49)),
                 Wedge=head(blade(42, 0.21), 49, "8E9BA2", front(0.9)),
                 Putter=head(mallet, 60, "5F7F8C", front(0), PUTTER))
    for name, model in heads.items():
        write_bundle(f"Clubs/Heads/{name.lower()}_head", {f"{name}.glb": model})
    build_looks()
    write_bundle("Clubs/Shafts/club_shaft", {"Shaft.glb": shaft(), "Shaft.material": material("Shaft", "D5DDE0"),
                                             "Grip.material": material("Grip", "14232B")})
