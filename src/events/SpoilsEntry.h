#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

// One reward of a game, such as "+500 coins", with a picture from the template or the caller.
class SpoilsEntry final : public TemplateParts {
 public:
  void InitCredits(std::int64_t credits);
  void InitCredits(const std::string& message);
  void InitCoins(std::int64_t coins);
  void InitWithInAppTextureResource(std::int64_t count, const std::string& unit, const std::string& resourcePath);
  void SetAmount(const std::string& text) { amount->SetText(text); }

 private:
  void SetAmount(std::int64_t count, const std::string& unit);

  Part<Label> amount{this, "amount"};
  Part<GameObject> creditsIcon{this, "creditsIcon"};
  Part<GameObject> coinsIcon{this, "coinsIcon"};
  Part<TextureWidget> texture{this, "texture"};
};
