"""What stands and lies on every hole."""
import math

from shapes import Model, Ring, material, picture, write_bundle


def build():
    wave = Model().part("Flag", "Flag").sheet(
        1.5, 1, 8, 3, lambda x, y: (x, 6.9 + y, 0.12 * math.sin(x * 5) * x / 1.5))
    pole = Model().part("FlagPole", "FlagPole").stack([Ring(0, 0.03, 0.03), Ring(8, 0.03, 0.03)], 8)
    lark = lambda x, y: 0xF3F7F6 if (x - 24) ** 2 + (y - 16) ** 2 < 90 else 0x1B6FA3
    write_bundle("flags", {"Flag.obj": wave, "FlagPole.obj": pole, "Flag.material": material("Flag", "FFFFFF"),
                           "FlagPole.material": material("FlagPole", "F3F7F6"),
                           "Red.png": picture(4, 4, lambda x, y: 0xB9323E), "Larkwater.png": picture(48, 32, lark)})

    radius = 0.07
    stripe = picture(32, 32, lambda x, y: 0x1B6FA3 if y == 15 or y == 16 else 0xFFFFFF)
    write_bundle("ball", {"Ball.obj": Model().part("Ball", "Ball").ball((0, radius, 0), [radius] * 3, sides=16, rows=10,
                                                                        pictured=True),
                          "Ball.material": material("Ball", "FFFFFF"), "Stripe.png": stripe})
