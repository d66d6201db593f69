#pragma once
#include <optional>

#include "core/text/SteadyTime.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "options/ServerOptions.h"
#include "options/selectors/AutoActivateSwitches.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/TimerLabel.h"

struct CountryClubData;

// Lets the player choose whether passes are used or bought automatically.
class PassPreferences final : public AutoActivateSwitches {
  Option Chosen() const override { return OptionsLogic::PassOption(); }
  void Choose(Option option) override;

  const ServerOptions::Values before = ServerOptions::Known();
};

// Offers a pass for the game that is about to start. CountryClubUsePassCommand identifies the buttons by object name.
class CC_UsePassPanel final : public BasePanel {
 public:
  void Init(const CountryClubData& club);
  void ShowTimer(double seconds);  // until the panel closes
  Ref<ClickListener> CreateClickListener() const;

 private:
  void ShowContest();
  void Update() override;

  Part<TextureWidget> countryClubTexture{this, "countryClubTexture"};
  Part<Label> countryClubNameLabel{this, "countryClubNameLabel"};
  Part<Label> messageLabel{this, "messageLabel"};
  Part<PassPreferences> preferences{this, "preferences"};

  // The contest in which the game counts
  Part<GameObject> clashBannerParent{this, "clashBannerParent"};
  Part<GameObject> turfWarReadyReadyParent{this, "turfWarReadyReadyParent"};
  Part<GameObject> callToArmsParent{this, "callToArmsParent"};
  Part<GameObject> turfWarEventTimerParent{this, "turfWarEventTimerParent"};
  Part<TimerLabel> turfWarEventTimerLabel{this, "turfWarEventTimerLabel"};

  Part<Button> noThanksButton{this, "noThanksButton"};
  Part<Label> quitButtonLabel{this, "quitButtonLabel"};
  Part<Button> usePassButton{this, "usePassButton"}, buyPassButton{this, "buyPassButton"};
  Part<Button> useSuperPassButton{this, "useSuperPassButton"};
  Part<Label> passCountLabel{this, "passCountLabel"}, passPrice{this, "passPrice"};
  Part<Label> superPassCountLabel{this, "superPassCountLabel"};

  Part<GameObject> timerObject{this, "timerObject"};
  Part<Label> timerLabel{this, "timerLabel"};
  std::optional<SteadyTime> closesAt;
};

Ref<CC_UsePassPanel> CreateCC_UsePassPanel();
