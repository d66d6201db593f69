#pragma once
#include "ui/BasePanel.h"

// Makes the edges of the screen throb.
class HeartBeatPanel final : public BasePanel {};

Ref<HeartBeatPanel> CreateHeartBeatPanel();
