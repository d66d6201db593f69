/*
 * Declares the panel that SetSponsorSettingsCommand puts up and waits on. The panel only displays
 * state and reports clicks; the command does the activating, the saving and the countdown.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "shop/gear/sponsors/SponsorPreferences.h"
#include "ui/BasePanel.h"

class ClickListener;

// Offers a sponsor to a player who starts a coin game without one. Outside a game, shows only the preferences.
class ForgotSponsorshipPanel final : public BasePanel {
 public:
  void Init(bool inGame);
  // Called only in multiplayer games, where the answer is limited in time.
  void ShowTimer() { timerObject->SetActive(true); }
  void SetTimeLeft(TimeSpan left);
  Ref<ClickListener> CreateClickListener() const;

 private:
  void RefreshState();
  void Update() override;

  Part<Label> headerLabel{this, "headerLabel"}, subHeaderLabel{this, "subHeaderLabel"};
  Part<Label> refreshPriceLabel{this, "refreshPriceLabel"}, timerLabel{this, "timerLabel"};
  Part<Button> cancelButton{this, "cancelButton"}, saveButton{this, "saveButton"};
  Part<Button> activateButton{this, "activateButton"}, refreshButton{this, "refreshButton"};
  // The panel itself does not read these. The command saves them after the answer, before it
  // destroys the panel.
  Part<SponsorPreferences> preferences{this, "preferences"};
  Part<TextureWidget> sponsorLogo{this, "sponsorLogo"};
  Part<GameObject> timerObject{this, "timerObject"};
  bool isInGame = false;
};

Ref<ForgotSponsorshipPanel> CreateForgotSponsorshipPanel();
