#pragma once
#include "clubs/events/CCEventButtons.h"
#include "clubs/events/ClubContestRecords.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The records of a club in both contests, and for its members the ways there.
class ClubContestsBasePanel : public BasePanel {
 public:
  Part<CCEventButtonClash> clashButton{this, "clashButton"};
  Part<CCEventButtonTurfWar> turfWarButton{this, "turfWarsButton"};

  Ref<ClickListener> CreateClickListener() const {
    return ListenTo(clashButton->activeButton, clashButton->noActiveEventButton, turfWarButton->button);
  }

 protected:
  Part<CCClubClashEntry> clashEntry{this, "clashEntry"};
  Part<CCClubTurfWarEntry> turfWarsEntry{this, "turfWarsEntry"};
};

// In the club's home
class CCHomeEventsPanel final : public ClubContestsBasePanel {
 public:
  void Init(const CountryClubData& club);
};

// By itself, with what the player's club has achieved. It tells everybody when a contest ends.
class CC_ClubContestsPanel final : public ClubContestsBasePanel {
 public:
  void Init(const CountryClubEvent* ccEvent, const TurfWarData& turfWar);

 private:
  void Created() override;
  void EndTurfWar();
};

Ref<CCHomeEventsPanel> CreateCCHomeEventsPanel();
Ref<CC_ClubContestsPanel> CreateClubContestPanel();
