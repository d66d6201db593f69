#pragma once
#include "engine/object/Component.h"

// Frees cached images when memory runs low, and asks the player to close other programs after repeated warnings.
class LowMemoryWarning final : public Component {
 public:
  void ReceivedLowMemoryWarning(const std::string& text);  // "PurgeOnly": shows no panel
  void ReceivedLowMemoryWarningNoParam() { RespondToLowMemoryWarning(false); }

 private:
  void OnMessage(std::string_view message, const std::any& argument) override;
  void RespondToLowMemoryWarning(bool purgeOnly);
  Routine ShowPanel();
};
