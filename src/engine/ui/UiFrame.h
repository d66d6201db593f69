#pragma once

// Connects the widgets' input, layout and drawing to the world's frame. Called by the first root.
void ConnectWidgets();
