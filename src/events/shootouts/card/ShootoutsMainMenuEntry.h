#pragma once
#include "engine/ui/controls/Button.h"
#include "events/shootouts/model/ShootoutsModel.h"
#include "events/shootouts/views/IShootoutsComponent.h"
#include "events/shootouts/views/ShootoutsButton.h"
#include "ui/widgets/TimerLabel.h"

struct ShootoutsComponentVisitor;
struct ShootoutsNavSession;

// The shootout's card on the home screen and in the play menu. Shows the round, the player's status, and what the
// player can do.
class ShootoutsMainMenuEntry final : public TemplateParts, public IShootoutsMainMenuDisplay {
 public:
  void Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session, bool buttonsEnabled) override;
  Ref<ClickListener> CreateClickListener() override;

 private:
  struct Look {
    std::string alertType, roundName, callOut;
    DateTime end;  // of the countdown; `DateTime::Earliest()`: no countdown
  };
  static Look LookOf(ShootoutsComponentVisitor& visitor, const ShootoutsNavSession& session,
                     const ShootoutsModel::Phase& phase);
  void Show(const Look& look);

  Part<Button> button{this, "cardButton"};
  Part<ShootoutsButton> target{this, "cardButton"};
  Part<Label> tournamentNameLabel{this, "tournamentNameLabel"};
  Part<Label> playerStatus{this, "playerStatus"};
  Part<Label> roundNameLabel{this, "roundNameLabel"};
  Part<GameObject> roundTimerParent{this, "roundTimerParent"};
  Part<Label> alertTypeLabel{this, "alertTypeLabel"};
  Part<TimerLabel> roundStatus{this, "roundStatus"};
  Part<Label> callOutAction{this, "callOutAction"};
};
