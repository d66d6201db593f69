#pragma once
#include "events/coins/RoomSelectEntry.h"
#include "events/shootouts/views/IShootoutsComponent.h"
#include "ui/widgets/TimerLabel.h"

struct ShootoutsComponentVisitor;
struct ShootoutsNavSession;

// The shootout's tile among the coin rooms, which handle its clicks.
class ShootoutsRoomSelectEntryPanel final : public RoomSelectEntryBase, public IShootoutsMainMenuDisplay {
 public:
  static Ref<ShootoutsRoomSelectEntryPanel> Create();  // hidden until the tile is added to the coin rooms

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
