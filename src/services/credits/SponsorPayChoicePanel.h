/*
 * Declares the panel of ways to get credits and the tiles on it. The panel shows state and gathers
 * clicks, while the command that uses it performs the actions. Each tile loads its own picture
 * when it starts and drops the request when it is destroyed.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Grid.h"
#include "ui/BasePanel.h"

class ClickListener;

// A tile whose picture comes from the media server.
class SponsorPayChoiceEntry final : public TemplateParts {
 private:
  void Started() override;
  void Destroyed() override;

  // The bare file name, without folder or extension.
  Value<std::string> imageName{this, "imageName", {}};
  Part<TextureWidget> imageTexture{this, "imageTexture"};
};

// The ways to get credits, with a tile for each that is enabled.
class SponsorPayChoicePanel final : public BasePanel {
 public:
  // The buttons are public because the command compares the clicked object with each of them.
  Part<Button> rewardVideosButton{this, "rewardVideosButton"};
  Part<Button> otherOffersButton{this, "otherOffersButton"};
  Part<Button> surveyButton{this, "surveyButton"};
  Part<Button> moreSurveyButton{this, "moreSurveyButton"};
  Part<Button> buyCreditsButton{this, "buyCreditsButton"};
  Part<Button> bindAccountButton{this, "bindAccountButton"};

  Ref<ClickListener> CreateClickListener() const;
  void SetLocked(bool locked);
  void OfferSavingToGuest();

 private:
  void Started() override;

  PartList<SponsorPayChoiceEntry> tiles{this, "tiles"};
  Part<Label> bindAccountLabel{this, "bindAccountLabel"};
  Part<Grid> grid{this, "grid"};
  // Kept so that `Started` can apply the lock again.
  bool isLocked = false;
};

Ref<SponsorPayChoicePanel> CreateSponsorPayChoicePanel();
