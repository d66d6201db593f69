#include "engine/draw/Graphics.h"

// The reference for the client's start: one empty frame in the same window.
int main() {
  Graphics graphics({.title = "", .headless = true});
  graphics.BeginFrame();
  graphics.EndFrame();
}
