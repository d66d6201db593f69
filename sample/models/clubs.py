"""Clubs hang straight down from where the hands hold them."""
from shapes import Model, Ring, material, picture, write_bundle

LENGTH = 3.3  # from the hands to the head
PUTTER = 0.8  # of that; tablet/clubAssetConfig.xml shortens the shaft


def head(length=LENGTH):
    """Begins with the socket for the shaft."""
    return Model(y=-length).part("Head", "Head").stack([Ring(-0.08, 0.03, 0.03), Ring(0.15, 0.026, 0.026)], 12, True)


def wooden(length, width, height):
    """The face at the front, rounded towards the back."""
    z = length * 0.4
    return head().stack(
        [Ring(-height * 0.55, width * 0.35, length * 0.35, 0.1, z), Ring(-height * 0.4, width * 0.5, length * 0.5, 0.1, z),
         Ring(0, width * 0.52, length * 0.52, 0.1, z), Ring(height * 0.35, width * 0.3, length * 0.33, 0.1, z)], 12, True)


def iron(width, height, lean):
    """A blade that leans back as it rises."""
    return head().stack([Ring(-height * 0.5, width * 0.5, 0.045, width * 0.45, 0, power=5),
                         Ring(-height * 0.3, width * 0.5, 0.035, width * 0.45, lean * 0.2, power=5),
                         Ring(height * 0.5, width * 0.34, 0.015, width * 0.6, lean, power=5)], 12, True)


def putter():
    return head(LENGTH * PUTTER).stack([Ring(-0.09, 0.18, 0.11, 0.06, 0.06, power=6),
                                        Ring(0.0, 0.18, 0.11, 0.06, 0.06, power=6),
                                        Ring(0.01, 0.16, 0.02, 0.06, -0.02, power=6)], 12, True)


def shaft():
    return (Model().part("Shaft", "Shaft").stack([Ring(-LENGTH, 0.017, 0.017), Ring(-0.5, 0.025, 0.025)], 8)
            .part("Grip", "Grip").stack([Ring(-0.55, 0.036, 0.036), Ring(0.3, 0.05, 0.05), Ring(0.32, 0.03, 0.03)], 8))


def build():
    heads = {"Driver": (wooden(0.4, 0.36, 0.22), "1C3A4A"), "Wood": (wooden(0.32, 0.32, 0.17), "1C3A4A"),
             "Hybrid": (wooden(0.2, 0.32, 0.15), "26586A"), "Iron": (iron(0.26, 0.2, 0.05), "C6D0D4"),
             "Wedge": (iron(0.27, 0.22, 0.1), "AEBBC0"), "Putter": (putter(), "B4CAD2")}
    for name, (model, color) in heads.items():
        write_bundle(f"Clubs/Heads/{name.lower()}_head", {f"{name}.obj": model, "Head.material": material("Head", color)})
    # Another look for the plain driver
    stripes = picture(32, 32, lambda x, y: 0xF4B938 if (x + y) // 4 % 2 else 0xB9323E)
    write_bundle("Clubs/Heads/gale", {"gale_driverDiffuse.material": material("Head", "FFFFFF", "stripes"),
                                      "stripes.png": stripes})
    write_bundle("Clubs/Shafts/club_shaft", {"Shaft.obj": shaft(), "Shaft.material": material("Shaft", "D5DDE0"),
                                             "Grip.material": material("Grip", "14232B")})
