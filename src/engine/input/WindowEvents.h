#pragma once

// Processes the window's events since the last call: input, focus, minimising, quitting.
void HandleWindowEvents();
