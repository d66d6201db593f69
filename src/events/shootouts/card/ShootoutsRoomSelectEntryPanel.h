#pragma once
#include "events/coins/RoomSelectEntry.h"
#include "events/shootouts/views/IShootoutsComponent.h"
#include "ui/widgets/TimerLabel.h"

struct ShootoutsComponentVisitor;
struct ShootoutsNavSession;

// The shootout's tile among the coin rooms, whose screen takes its clicks.
class ShootoutsRoomSelectEntryPanel final : public RoomSelectEntryBase, public IShootoutsMainMenuDisplay {
 public:
  static Ref<ShootoutsRoomSelectEntryPanel> Create();  // out of sight, until the coin rooms take it in

  void Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session, bool buttonsEnabled) override;
  Ref<ClickListener> CreateClickListener() override { return New<ClickListener>(); }

 private:
  Part<Label> titleLabel{this, "titleLabel"};
  Part<Label> roundInfoLabel{this, "roundInfoLabel"};
  Part<GameObject> roundEndsParent{this, "roundEndsParent"};
  Part<TimerLabel> roundEnds{this, "roundEnds"};
  Part<GameObject> levelTable{this, "levelTable"};
  Part<Label> levelTemplate{this, "levelTemplate"};
};
