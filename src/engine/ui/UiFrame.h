#pragma once

// Gives the widgets their share of the world's frame: input, layout and drawing. The first root does it.
void ConnectWidgets();
