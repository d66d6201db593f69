#pragma once
#include "engine/object/Component.h"

// Tells the components beside it when the system wants memory back.
class JexActivityProxyReceiver final : public Component {
 private:
  void Created() override;
  void OnTrimMemoryAndroid(const std::string& level);
};
