#pragma once
#include "core/terms/EventCalendarType.h"
#include "core/terms/TournamentEnums.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "tournaments/lists/RecommendedTournament.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct CCTourneyClubSettings;

// The open tournaments of one kind, as cards.
class EventCalendarSelectionPanel final : public BasePanel {
 public:
  using Tournaments = std::vector<std::shared_ptr<BaseTournamentData>>;

  void Init(TournamentType type, EventCalendarType eventType, const Tournaments& tournaments,
            const std::string& groupName);  // of a featured group; may be empty
  // Adds a card for creating a tournament if the player has the permission and the club's limit isn't reached.
  void InitCountryClubTournaments(const Tournaments& tournaments, const CCTourneyClubSettings* club);
  Ref<ClickListener> CreateClickListener() const;
  const RecommendedTournament* CardOf(const GameObject* clicked) const;  // null: not a card

  Part<Button> detailsViewButton{this, "detailsViewButton"};
  Part<Button> pastResultsButton{this, "pastResultsButton"};

 private:
  void CreateCards(const Tournaments& tournaments);
  void CreateCard(const std::string& name, const std::shared_ptr<BaseTournamentData>& tournament);

  Part<Label> panelTitle{this, "panelTitle"};
  Part<Label> gridTitle{this, "gridTitle"};
  Part<Label> availableAmount{this, "availableAmount"};
  Part<Button> backButton{this, "backButton"};
  Part<GameObject> entryGrid{this, "entryGrid"};
  Part<ScrollView> dragPanel{this, "dragPanel"};
  Part<GameObject> noTournaments{this, "noTournaments"};
  Part<RecommendedTournament> tournamentPrefab{this, "tournamentPrefab"};

  std::vector<Ref<RecommendedTournament>> tournamentEntryList;
};
Ref<EventCalendarSelectionPanel> CreateEventCalendarSelectionPanel();
