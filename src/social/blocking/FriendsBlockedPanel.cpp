#include "social/blocking/FriendsBlockedPanel.h"

PANEL(CreateFriendsBlockedPanel, FriendsBlockedPanel, "Friends/FriendsBlockedPanel", BaseWidth)
PANEL(CreateConfirmBlockPanel, ConfirmBlockPanel, "Friends/ConfirmBlockFriendsPanel", BaseWidth)
