#pragma once
#include "ui/BasePanel.h"

// Reminds the player, who swings alone, of all that a shot takes.
class FTEUnguidedShotPanel final : public BasePanel {};

Ref<FTEUnguidedShotPanel> CreateFTEUnguidedShotPanel();
