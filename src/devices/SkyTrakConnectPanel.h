#pragma once
#include "ui/BasePanel.h"

// The picture behind the progress while a launch monitor is looked for.
class SkyTrakConnectPanel final : public BasePanel {};
Ref<SkyTrakConnectPanel> CreateSkyTrakConnectPanel();
