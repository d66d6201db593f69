#pragma once
#include "engine/ui/Label.h"
#include "events/shootouts/prizes/ShootoutsPrizesInfoPopup.h"
#include "events/shootouts/views/ShootoutsButton.h"
#include "progression/rewards/RewardEntry.h"
#include "social/inbox/ItemInboxRecords.h"

// One item of a prize. A tap shows its name; some items have a button for their detail card.
class ShootoutsPrizeCell final : public RewardEntry {
 public:
  struct CellData {
    std::string text;
    ItemInboxAttachment reward;
    std::string name;                                                                     // display name
    ShootoutsButton::ArchetypeType detailCard = ShootoutsButton::ArchetypeType::Invalid;  // opened by the detail button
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
