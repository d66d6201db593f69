#pragma once
#include "ui/BasePanel.h"

// The bar at the foot of the screens that choose a game. Their buttons stand on it.
class NavbarPanel final : public BasePanel {};

Ref<NavbarPanel> CreateNavbarPanel();
