#pragma once
#include "clubs/events/CCEventButtons.h"
#include "clubs/events/ClubContestRecords.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// A club's records in both contests, with buttons that open the contests for its members.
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

// The tab in the club's home
class CCHomeEventsPanel final : public ClubContestsBasePanel {
 public:
  void Init(const CountryClubData& club);
};

// The stand-alone panel for the player's own club. Raises OnClubEventExpired when a contest ends.
class CC_ClubContestsPanel final : public ClubContestsBasePanel {
 public:
  void Init(const CountryClubEvent* ccEvent, const TurfWarData& turfWar);

 private:
  void Created() override;
  void EndTurfWar();
};

Ref<CCHomeEventsPanel> CreateCCHomeEventsPanel();
Ref<CC_ClubContestsPanel> CreateClubContestPanel();
