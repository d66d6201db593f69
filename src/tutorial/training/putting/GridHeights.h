#pragma once

// The green of the training is nearly flat: its grid shows even small heights in colour.
void OverrideGridHeightRange();
