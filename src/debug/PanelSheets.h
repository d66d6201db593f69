#pragma once
#include <vector>

#include "engine/draw/Picture.h"

class Graphics;
class World;

// Draws every panel of the catalogue with its sample texts, sixteen per image. The panels are laid out for the current
// size of `graphics`.
std::vector<Picture> DrawPanelSheets(World& world, Graphics& graphics);
