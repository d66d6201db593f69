#pragma once
#include <string>

#include "engine/object/Component.h"

// Shows a text of the string table in an empty text field.
class LocalizedInputDefaultValue final : public Component {
 public:
  std::string stringTableId;

 private:
  void Started() override;
};
