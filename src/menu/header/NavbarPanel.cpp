/*
 * Defines the navbar panel's creation function through the PANEL macro.
 */
#include "menu/header/NavbarPanel.h"

PANEL(CreateNavbarPanel, NavbarPanel, "NavbarPanel", BaseWidth)
