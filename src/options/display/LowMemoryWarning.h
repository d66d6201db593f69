#pragma once
#include "engine/object/Component.h"

// Tells the player to close other programs when memory runs short twice in a row. The images are freed without a word.
class LowMemoryWarning final : public Component {
 public:
  void ReceivedLowMemoryWarning(const std::string& text);  // "PurgeOnly": nobody looks at the screen
  void ReceivedLowMemoryWarningNoParam() { RespondToLowMemoryWarning(false); }

 private:
  void OnMessage(std::string_view message, const std::any& argument) override;
  void RespondToLowMemoryWarning(bool purgeOnly);
  Routine ShowPanel();
};
