#pragma once

// Hands on what the window reports since the last call: input, focus, a minimised window, the wish to quit.
void HandleWindowEvents();
