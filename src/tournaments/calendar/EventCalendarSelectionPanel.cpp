/*
 * Builds a grid of tournament cards from a prefab, either for a calendar type or for a country
 * club. Both Init methods set the titles and go through CreateCards, which appends to
 * tournamentEntryList; CreateClickListener and CardOf later work on that list. An Init method must
 * therefore run before the listener is created, and only once per panel, since nothing here clears
 * earlier cards.
 */
#include "tournaments/calendar/EventCalendarSelectionPanel.h"

#include <algorithm>

#include "clubs/tournaments/CountryClubCreateTournamentLogic.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"

using StringTable::GetExpandedString;

PANEL(CreateEventCalendarSelectionPanel, EventCalendarSelectionPanel, "EventCalendarSelectionPanel", BaseWidth)

static const char* TitleOf(EventCalendarType type) {
  switch (type) {
    case EventCalendarType::CountryClubs: return "Generic.Country-Clubs";
    case EventCalendarType::ReadyGo: return "readyGo";
    case EventCalendarType::Bracket: return "Generic.Bracket";
    default: return "EVENTCALENDAR";
  }
}

void EventCalendarSelectionPanel::Init(TournamentType type, EventCalendarType eventType, const Tournaments& tournaments,
                                       const std::string& groupName) {
  panelTitle->SetText(GetExpandedString(TitleOf(eventType)));
  // A featured group without a name falls back to the title of the format.
  if (eventType == EventCalendarType::FeaturedTournamentGroup && !groupName.empty()) {
    gridTitle->SetText(StringTable::GetString(groupName));
  } else {
    gridTitle->SetText(type == TournamentType::StrokePlay ? ZuzuStrings::strokePlay()
                                                          : ZuzuStrings::closestToTheHole());
  }
  CreateCards(tournaments);
}

void EventCalendarSelectionPanel::InitCountryClubTournaments(const Tournaments& tournaments,
                                                             const CCTourneyClubSettings* club) {
  panelTitle->SetText(GetExpandedString(TitleOf(EventCalendarType::CountryClubs)));
  gridTitle->SetText(ZuzuStrings::CountryClubTournament());
  if (club) {
    // A card without a tournament stands for creating one. The next line finds it with back(), so
    // no other card may be added in between.
    CreateCard("CreateTournament", nullptr);
    tournamentEntryList.back()->button->SetEnabled(
        CountryClubCreateTournamentLogic::CanCreateCountryClubTournament(*club));
  }
  CreateCards(tournaments);
  // Must follow CreateCards, which fills in the count that club lists don't show.
  availableAmount->gameObject->SetActive(false);
}

void EventCalendarSelectionPanel::CreateCards(const Tournaments& tournaments) {
  for (std::size_t i = 0; i < tournaments.size(); ++i)
    CreateCard((i < 10 ? "TournamentEntry_00" : "TournamentEntry_") + ToText(i), tournaments[i]);
  availableAmount->SetText(ToText(tournaments.size()) + " " + GetExpandedString("AVAILABLE"));
  // A club without tournaments but with a creation card has one entry and zero tournaments: the
  // empty notice stays hidden, yet the details button is disabled because there is nothing to
  // open.
  noTournaments->SetActive(tournamentEntryList.empty());
  detailsViewButton->SetEnabled(!tournaments.empty());
  StartRoutine(RepositionScrollView(dragPanel, {0, 0}));
}

void EventCalendarSelectionPanel::CreateCard(const std::string& name,
                                             const std::shared_ptr<BaseTournamentData>& tournament) {
  const auto card = Instantiate(tournamentPrefab, entryGrid);
  card->gameObject->name = name;
  card->Init(tournament);
  tournamentEntryList.push_back(card);
}

const RecommendedTournament* EventCalendarSelectionPanel::CardOf(const GameObject* clicked) const {
  const auto found =
      std::ranges::find_if(tournamentEntryList, [&](const auto& card) { return card->gameObject == clicked; });
  return found == tournamentEntryList.end() ? nullptr : &**found;
}

Ref<ClickListener> EventCalendarSelectionPanel::CreateClickListener() const {
  const auto clicks = ListenTo(backButton, detailsViewButton, pastResultsButton);
  for (const auto& card : tournamentEntryList) clicks->Attach(&*card->button);
  return clicks;
}
