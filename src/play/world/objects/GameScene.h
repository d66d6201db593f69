#pragma once

// Makes the scene "InGame" known: the world root with its sun, and the camera.
void RegisterGameScene();
