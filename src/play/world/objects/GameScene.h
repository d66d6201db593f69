#pragma once

// Registers the scene "InGame": the world root with its sun, and the camera.
void RegisterGameScene();
