#pragma once
#include <vector>

#include "engine/draw/Picture.h"

class Graphics;
class World;

// Every panel of the catalogue with its sample texts, sixteen to a picture. The panels see a screen of the size that
// the graphics have.
std::vector<Picture> DrawPanelSheets(World& world, Graphics& graphics);
