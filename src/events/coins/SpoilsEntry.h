/*
 * One row pairs an amount text with a picture; the init methods take the amount as a number or as
 * a finished message. `amount` is the one part that a template must have.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

// One thing that a game has brought: "+500 coins", and a picture of it.
class SpoilsEntry final : public TemplateParts {
 public:
  void InitCredits(std::int64_t count);
  void InitCredits(const std::string& message);
  void InitCoins(std::int64_t count);
  void InitCoins(const std::string& message);
  void InitWithInAppTextureResource(std::int64_t count, const std::string& unit, const std::string& path);
  void InitWithStreamedTextureResource(std::int64_t count, const std::string& unit, const std::string& address);
  void SetAmount(const std::string& text) { amount->SetText(text); }

 private:
  void ShowIcon(const GameObject* shown);

  Part<Label> amount{this, "amount"};
  // The icons and the texture are optional, so a template may lack them; test them before use.
  Part<GameObject> creditsIcon{this, "creditsIcon", Optional};
  Part<GameObject> coinsIcon{this, "coinsIcon", Optional};
  Part<TextureWidget> texture{this, "texture", Optional};
};
