"""Clubs that swing and strike, and the effects of balls that have one."""
from tones import RATE, Sound, chime

SOUNDS = {
    "Audio/Game/Swing/Perfect": Sound(lambda: chime([1047, 1319, 1568, 2093]), 0.45, RATE // 2),
}
