"""The colours and marks of the brands and of their models."""
from collections import namedtuple

INK, GOLD = "#0B2A36", "#F4B938"

# A mark is drawn in a square of 100.
Brand = namedtuple("Brand", "name colour mark font")
BRANDS = {
    "ZUZU": Brand("zuzu", "#08703A", "M18 18H82V36L46 66H82V84H18V66L54 36H18Z", "Sora"),
    "LARKFIELD": Brand("Larkfield", "#1B6FA3", "M4 30Q34 26 52 52Q62 20 96 14Q76 36 70 62Q60 86 30 88Q44 76 40 62Q28 40 4 30Z", "Inter"),
    "FOXWIND": Brand("FOXWIND", "#C8501B", "M10 10L38 32H62L90 10L86 56L50 92L14 56ZM28 50L44 64L40 50ZM72 50L60 50L56 64Z", "Sora"),
    "SWINGEDGE": Brand("Swingedge", "#0E6E70", "M88 10Q14 16 10 56L52 46L12 90Q86 84 90 44L48 54Z", "Inter"),
    "DUNEWAY": Brand("DUNEWAY", "#96560B", "M4 84Q26 34 48 56Q70 76 96 52V84ZM68 12A16 16 0 1 0 68.1 12Z", "Inter"),
    "VELMORA": Brand("Velmora", "#5B3A9E", "M6 16H32L50 56L68 16H94L50 92ZM42 16H58L50 34Z", "Noto Serif"),
    "MAX": Brand("MAX", "#B9323E", "M6 84L28 16L50 50L72 16L94 84H72L66 58L50 84L34 58L28 84Z", "Sora"),
    "COIN": Brand("Mint", "#96660B", "M8 26L32 48L50 16L68 48L92 26L82 72H18ZM18 78H82V88H18Z", "Noto Serif"),
    "JEX": Brand("jex", "#26586A", "M50 8L90 30V70L50 92L10 70V30ZM50 32A18 18 0 1 0 50.1 32Z", "Sora"),
    "JEXCL": Brand("Classic", "#26586A", "M50 8L90 30V70L50 92L10 70V30ZM50 28L70 50L50 72L30 50Z", "Noto Serif"),
}

# `pattern` is drawn on the crowns of woods.
Look = namedtuple("Look", "body accent metal pattern")
CHROME, BLACK, BRASS, COPPER = "#C5D0D6", "#48525A", "#D9B25A", "#C08457"
LOOKS = {
    "meadow": Look("#2F7A45", "#B7E06A", CHROME, "band"),
    "breeze": Look("#E6EEF2", "#2F93D0", CHROME, "waves"),
    "gale": Look("#B9323E", GOLD, CHROME, "stripes"),
    "swift": Look("#E2701F", "#FFFFFF", CHROME, "arrow"),
    "ridge": Look("#A85A2A", "#F3DDB0", COPPER, "peaks"),
    "ridge-slate": Look("#46596A", "#F3DDB0", CHROME, "peaks"),
    "aurora": Look("#4B2F8F", "#4FE0C0", CHROME, "waves"),
    "tempest": Look("#1B2026", "#F0424F", BLACK, "arrow"),
    "sovereign": Look("#14305A", "#FFD066", BRASS, "band"),
    "sovereign-2": Look("#6A1630", "#FFD066", BRASS, "stripes"),
    "sovereign-3": Look("#F2EBD8", "#C8901A", BRASS, "peaks"),
    "talon-chrome": Look("#0E6E70", "#19B3A8", CHROME, "stripes"),
    "talon-black": Look("#0E6E70", "#19B3A8", BLACK, "stripes"),
    "feather": Look("#0E6E70", "#F7A8C0", "#E3E6E0", "waves"),
    "plumb": Look("#5A3A1C", "#F3DDB0", COPPER, "band"),
    "compass": Look("#4B2F8F", GOLD, CHROME, "arrow"),
}

BALL_COLOURS = dict(White="#F6F9FA", Yellow="#F7DE3C", Orange="#FF8F33", Pink="#FF9CC2", Champagne="#EED9A8",
                    Red="#E8434E", Blue="#6FC0F2", Green="#8FE06A")


def mix(colour, other, share):
    parts = [(int(colour[i:i + 2], 16), int(other[i:i + 2], 16)) for i in (1, 3, 5)]
    return "#" + "".join(f"{round(a + (b - a) * share):02X}" for a, b in parts)


def lighter(colour, share):
    return mix(colour, "#FFFFFF", share)


def darker(colour, share):
    return mix(colour, "#041018", share)


def is_light(colour):
    return sum(int(colour[i:i + 2], 16) for i in (1, 3, 5)) > 480
