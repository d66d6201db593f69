#pragma once
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

// The box of a pack, in the colour of its grade.
class GenericPackRewardEntry final : public TemplateParts {
 public:
  void Init(const std::string& packCode);
  static std::string PackColor(std::string_view packCode);  // "gold", "silver", "platinum" or empty

 private:
  Part<TextureWidget> texture{this, "texture"};
};

// The store's picture of a piece of equipment.
class GenericTextureRewardEntry final : public TemplateParts {
 public:
  void Init(const std::string& equipmentCode);

 private:
  Part<TextureWidget> texture{this, "texture"};
  Part<GameObject> placeholder{this, "placeholder", Optional};  // shown if there is no picture
};
