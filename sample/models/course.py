"""Ball, flag and pole. The client's x runs the other way: its flag flies towards +x."""
import numpy as np

from clay import sheet
from files import Model, material, picture, write_bundle
from maths import unit

BALL, POLE = 0.07, 0.045  # radii
FLAG_WIDTH, FLAG_HEIGHT, FLAG_TOP = 2.0, 1.3, 7.95  # larger than life, so that it can be seen from the tee


def lathe(rows, paint, sides=10):
    """Turned about the y axis, from rows (radius, y) that run upwards on the outside."""
    a = np.linspace(0, 2 * np.pi, sides, endpoint=False)
    return sheet(np.stack([np.c_[r * np.sin(a), 0 * a + y, r * np.cos(a)] for r, y in rows], 1), paint, closed=True)


def model_of(name, parts, **more):
    model = Model()
    model.node(name, mesh=model.mesh(name, parts, model.material(name), **more))
    return model


def flag():
    x, y = np.meshgrid(np.linspace(0, FLAG_WIDTH, 11), np.linspace(-FLAG_HEIGHT, 0, 6), indexing="ij")
    cloth = np.stack([-x, FLAG_TOP + y, 0 * x], 2)
    return model_of("Flag", [sheet(cloth, "Flag"), sheet(cloth[::-1], "Flag")],
                    place_in_picture=lambda p: np.c_[-p[:, 0] / FLAG_WIDTH, (FLAG_TOP - p[:, 1]) / FLAG_HEIGHT])


def pole():
    """Banded at the foot, where the eye looks for the cup, with a knob on top."""
    heights = (0, 0.7, 1.4, 2.1, 2.8, FLAG_TOP)
    bands = [lathe([(POLE, low), (POLE, high)], ("White", "Band")[i % 2], 8)
             for i, (low, high) in enumerate(zip(heights, heights[1:]))]
    knob = lathe([(POLE, FLAG_TOP), (0.07, 7.98), (0.07, 8.03), (0.04, 8.07), (0.001, 8.08)], "Knob", 8)
    return model_of("FlagPole", bands + [knob], palette=dict(Band="22343C", Knob="F4B938"))


def ball():
    around, up = np.meshgrid(np.linspace(-0.9999, 0.9999, 21) * np.pi, np.linspace(-0.499, 0.499, 13) * np.pi, indexing="ij")
    rays = np.stack([np.cos(up) * np.sin(around), np.sin(up), np.cos(up) * np.cos(around)], 2)
    globe = sheet(BALL * (rays + (0, 1, 0)), "Ball")
    globe.normals = unit(rays.reshape(-1, 3))
    return model_of("Ball", [globe], place_in_picture=lambda p: np.c_[
        0.5 + np.arctan2(p[:, 0], p[:, 2]) / (2 * np.pi), np.arccos(np.clip(p[:, 1] / BALL - 1, -1, 1)) / np.pi])


def cloths():
    """Flags that a course or a club can choose, with the pole on the left."""
    lark = lambda x, y: 0xF3F7F6 if (x - 48) ** 2 + (y - 32) ** 2 < 360 else 0x1B6FA3
    harbour = lambda x, y: 0xF4B938 if (x - 24) ** 2 + (y - 20) ** 2 < 90 else 0x0E2F3D if y < 40 else 0x47A3D8
    checkers = lambda x, y: 0xF3F7F6 if (x // 16 + y // 16) % 2 else 0x0B2A36
    sunset = lambda x, y: 0xFFD066 if (x - 48) ** 2 + (y - 64) ** 2 < 900 else (0xB9323E, 0xD9683A, 0xEF9A3F, 0xF4B938)[y // 16]
    return {name + ".png": picture(96, 64, cloth)
            for name, cloth in dict(Larkwater=lark, Harbour=harbour, Checkered=checkers, Sunset=sunset).items()}


def build():
    write_bundle("flags", {"Flag.glb": flag(), "FlagPole.glb": pole(),
                           "Flag.material": material("Flag", "FFFFFF"), "FlagPole.material": material("FlagPole", "F3F7F6"),
                           "Red.png": picture(4, 4, lambda x, y: 0xB9323E), **cloths()})
    stripe = picture(32, 32, lambda x, y: 0x1B6FA3 if y == 15 or y == 16 else 0xFFFFFF)
    write_bundle("ball", {"Ball.glb": ball(), "Ball.material": material("Ball", "FFFFFF"), "Stripe.png": stripe})
