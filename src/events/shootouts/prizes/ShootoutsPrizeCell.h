#pragma once
#include "engine/ui/Label.h"
#include "events/shootouts/prizes/ShootoutsPrizesInfoPopup.h"
#include "events/shootouts/views/ShootoutsButton.h"
#include "progression/rewards/RewardEntry.h"
#include "social/inbox/ItemInboxRecords.h"

// One part of a prize. A tap says what it is; some have a card of the store beside.
class ShootoutsPrizeCell final : public RewardEntry {
 public:
  struct CellData {
    std::string text;
    ItemInboxAttachment reward;
    std::string name;                                                                     // for the player
    ShootoutsButton::ArchetypeType detailCard = ShootoutsButton::ArchetypeType::Invalid;  // that it opens, if any
  };
  void Init(const CellData& data);
  void UpdateComponent(const ShootoutsPrizeCell* highlightedCell);

  std::string gameItemId;

 private:
  std::string name;
  Part<Label> label{this, "label"};
  Part<ShootoutsButton> shootoutsButton{this, "shootoutsButton"};
  Part<ShootoutsButton> detailButton{this, "detailButton"};
  Part<ShootoutsPrizesInfoPopup> shootoutsPrizesInfoPopup{this, "infoPopup"};
};
