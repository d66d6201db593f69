#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "ui/BasePanel.h"

// Announces the bonus from a sponsor's set of apparel. `AnimationComplete` returns true when the panel can be closed.
class SponsorAwardPanel final : public BasePanel {
 public:
  void SetLabels(const std::string& text, const std::string& secondLine);
  void SetSprites(const std::string& logoUrl, const std::string& pictureUrl);  // the second one may be empty
  void EnableCoinsSprite() { coinSprite->SetActive(true); }
  bool AnimationComplete() const { return animationComplete; }

 private:
  void OnMessage(std::string_view message, const std::any& argument) override;

  Part<Label> label{this, "label"};
  Part<Label> subTitleLabel{this, "subTitleLabel"};
  Part<TextureWidget> texture1{this, "texture1"}, texture2{this, "texture2"};
  Part<GameObject> coinSprite{this, "coinSprite"};
  bool animationComplete = false;
};

Ref<SponsorAwardPanel> CreateSponsorAwardPanel();
