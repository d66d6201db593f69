#pragma once
#include "tournaments/card/Tournaments2021DetailCardEntry.h"
#include "ui/BasePanel.h"

// A tournament's card, between the arrows that step through the list.
class Tournaments2021DetailsPanel final : public BasePanel {
 public:
  void Show(const std::shared_ptr<BaseTournamentData>& tournament);  // replaces the previous card
  void SetArrows(bool show);
  Ref<ClickListener> CreateClickListener() const;  // for the card that is shown

  Ref<Tournaments2021DetailCardEntry> detailEntry;
  Part<Button> moveLeftButton{this, "moveLeftButton"};
  Part<Button> moveRightButton{this, "moveRightButton"};

 private:
  Part<Tournaments2021DetailCardEntry> detailCardTemplate{this, "detailCardTemplate"};
  Part<GameObject> detailCardLocator{this, "detailCardLocator"};
};

Ref<Tournaments2021DetailsPanel> CreateTournamentDetailsPanel();
