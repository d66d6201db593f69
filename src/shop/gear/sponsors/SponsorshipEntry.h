/*
 * Describes the row of one sponsor: the panel initialises it, refreshes it and attaches it to a
 * click listener, and the sponsorDef of a tapped row then names the choice.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/templates/TemplateParts.h"
#include "shop/gear/GearConfig.h"
#include "ui/widgets/TimerLabel.h"

class ClickListener;
class Widget;

// The row of a sponsor: locked, next to unlock, available, or active.
class SponsorshipEntry final : public TemplateParts {
 public:
  void Init(const SponsorDef& def);
  void RefreshState();
  void AttachTo(ClickListener& clicks) const;  // everything that selects this sponsor

  SponsorDef sponsorDef;
  Part<TimerLabel> remainingTimer{this, "remainingTimer"};
  Part<Button> activateNowButton{this, "activateNowButton"}, infoButton{this, "infoButton"};

 private:
  // Locked and NextToUnlock take precedence over the others. OtherIsActive shows neither a button
  // for activation nor a countdown, Free can be activated by the row or its button, and Waiting
  // offers to skip the wait at a price.
  enum class State { Locked, NextToUnlock, Active, OtherIsActive, Free, Waiting };

  State CurrentState() const;
  void ShowInfo(bool isShown);
  void Update() override;

  Part<Label> sponsorName{this, "sponsorName"}, infoText{this, "infoText"};
  Part<Label> progressText{this, "progressText"}, refreshNowFor{this, "refreshNowFor"};
  Part<Button> closeInfoButton{this, "closeInfoButton"}, shortcutTimerButton{this, "shortcutTimerButton"};
  Part<GameObject> infoSection{this, "infoSection"}, stateSection{this, "stateSection"};
  Part<GameObject> lockedSection{this, "lockedSection"}, progressSection{this, "progressSection"};
  Part<GameObject> activatedSection{this, "activatedSection"}, activeOutline{this, "activeOutline"};
  Part<TextureWidget> sponsorLogo{this, "sponsorLogo"};
  Part<ProgressBar> updateProgress{this, "updateProgress"};
  // The state of the last refresh, against which the next one is compared.
  State state = State::Locked;
};
