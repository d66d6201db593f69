#pragma once
#include "ui/BasePanel.h"

// Background bar for the buttons at the bottom of the game selection screens.
class NavbarPanel final : public BasePanel {};

Ref<NavbarPanel> CreateNavbarPanel();
