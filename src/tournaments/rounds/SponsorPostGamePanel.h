#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "tournaments/TournamentData.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class SponsorPostGamePanel final : public BasePanel {
 public:
  void Init(const TournamentData::PostRoundSponsor& sponsor);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(linkButton, closeButton); }

  Part<Button> linkButton{this, "linkButton"};

 private:
  Part<Button> closeButton{this, "closeButton"};
  Part<Label> titleLabel{this, "titleLabel"};
  Part<Label> bodyLabel{this, "bodyLabel"};
  Part<Label> buttonLabel{this, "buttonLabel"};
  Part<GameObject> pictureParent{this, "pictureParent"};
  Part<TextureWidget> mainTexture{this, "mainTexture"};
};

Ref<SponsorPostGamePanel> CreateSponsorPostGamePanel();
