#pragma once
#include "engine/object/Component.h"

// Forwards low-memory warnings to the components on the same object.
class JexActivityProxyReceiver final : public Component {
 private:
  void Created() override;
  void OnTrimMemoryAndroid(const std::string& level);
};
