#pragma once
#include "engine/sound/SoundSource.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct ShotResult;

// The caddie's comment on a shot that the player has played without guidance.
class FTECaddieTipPanel final : public BasePanel {
 public:
  Part<Button> continueButton{this, "continueButton"}, skipButton{this, "skipButton"};

  void Init(const ShotResult& shot, const std::string& tip);
  void InitForCloseEnoughShot(const ShotResult& shot, const std::string& lie);
  void InitForNoShot();
  Ref<ClickListener> CreateClickListener() const { return ListenTo(continueButton, skipButton); }

 private:
  void SetTexts(const std::string& headerText, const std::string& tip, const std::string& continueText);
  void SetDistanceToHole(const ShotResult& shot);

  Part<SoundSource> levelUpSound{this, "levelUpSound"};
  Part<Sprite> shotDistanceBackground{this, "shotDistanceBackground"};
  Part<Label> distToHole{this, "distToHole"}, header{this, "header"}, marbrookMessage{this, "marbrookMessage"};
  Part<Label> continueButtonText{this, "continueButtonText"}, mainMenuButtonText{this, "mainMenuButtonText"};
};

Ref<FTECaddieTipPanel> CreateFTECaddieTipPanel();
