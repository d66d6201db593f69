"""The interface: panels, prizes and whose turn it is."""
from tones import RATE, Sound, chime

SOUNDS = {
    "Audio/GUI/Star": Sound(lambda: chime([1568, 2349], 0.05, 0.8), 0.35, RATE // 2),
    "Audio/GUI/LevelUp": Sound(
        lambda: chime([523, 659, 784, 1047, 784, 1047, 1319, 1568], 0.11, 1.9), 0.55, RATE // 2),
    "Audio/GUI/YourTurn": Sound(lambda: chime([784, 1175], 0.12, 0.9), 0.45, RATE // 2),
    "Audio/GUI/PanelOpen": Sound(lambda: chime([659, 988], 0.04, 0.45), 0.3, RATE // 2),
    "Audio/GUI/PanelClose": Sound(lambda: chime([988, 659], 0.04, 0.45), 0.25, RATE // 2),
}
