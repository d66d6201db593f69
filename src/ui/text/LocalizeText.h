#pragma once
#include <string>

#include "engine/object/GameObject.h"

// A label that shows a text of the string table, and follows the language.
class LocalizeText final : public Component {
 public:
  static constexpr const char* MissingStringId = "MISSING STRING ID";
  static constexpr const char* UnknownStringId = "UNKNOWN STRING ID";
  enum class TapOrClickFormatting { None, PresentTense, PastTense, Continuous };

  std::string stringId;
  TapOrClickFormatting formatting = TapOrClickFormatting::None;  // form of "tap" or "click" to insert into the text

  // Templates use this for key="…" of a label and hintKey="…" of a text field.
  static void GiveTo(GameObject* object, const std::string& key);

  void OnLocalize();
  void SetValue(const std::string& text);

  void Created() override;
  void OnMessage(std::string_view message, const std::any& argument) override;
};
