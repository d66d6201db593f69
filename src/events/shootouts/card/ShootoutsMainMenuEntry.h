#pragma once
#include "engine/ui/controls/Button.h"
#include "events/shootouts/model/ShootoutsModel.h"
#include "events/shootouts/views/IShootoutsComponent.h"
#include "events/shootouts/views/ShootoutsButton.h"
#include "ui/widgets/TimerLabel.h"

struct ShootoutsComponentVisitor;
struct ShootoutsNavSession;

// The card of the shootout on the home screen and in the play menu: which round it is, how the player stands, and what
// there is to do.
class ShootoutsMainMenuEntry final : public TemplateParts, public IShootoutsMainMenuDisplay {
 public:
  void Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session, bool buttonsEnabled) override;
  Ref<ClickListener> CreateClickListener() override;

 private:
  struct Look {
    std::string alertType, roundName, callOut;
    DateTime end;  // what the time runs down to; the earliest: none is shown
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
