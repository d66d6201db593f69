#include "engine/draw/Graphics.h"

// The same window and the same card as the client's, one empty frame, and the end: what its start is measured against.
int main() {
  Graphics graphics({.title = "", .headless = true});
  graphics.BeginFrame();
  graphics.EndFrame();
}
