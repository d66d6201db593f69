#pragma once
#include "ui/BasePanel.h"

// Reminds the player of all steps of a shot without guidance.
class FTEUnguidedShotPanel final : public BasePanel {};

Ref<FTEUnguidedShotPanel> CreateFTEUnguidedShotPanel();
