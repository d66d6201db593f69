/*
 * Writes a club's past results into labels, using the first season of the list. Both entries
 * accept an empty list and then leave their texts alone, but the turf war entry still hides its
 * high score part.
 */
#include "clubs/events/ClubContestRecords.h"

#include "clubs/CCEventSeasonStats.h"
#include "core/strings/StringTable.h"
#include "core/text/Extensions.h"
#include "core/text/StringHelper.h"
#include "data/images/ImageLoader.h"
#include "events/TurfWarTables.h"

static std::string Placing(int place) {
  // Places count from 1, so 0 or a negative number means that there is no placing and gives the
  // text for "NA". A 2 becomes an ordinal such as 2nd.
  return place < 1 ? StringTable::GetString("NA") : IntExtension::ToOrdinal(place);
}
static std::string Grouped(std::int64_t number) { return StringHelper::GetCommaDelimitedNumber(number); }
static std::string BestPlayer(const std::string& name, std::int64_t score) {
  return StringTable::GetFormattedString("turfwar.highestplayerscore", name, Grouped(score));
}

void CCClubClashEntry::Init(const std::vector<CCEventSeasonStats>& seasons) {
  if (seasons.empty()) return;
  const CCEventSeasonStats& season = seasons.front();
  lastClashLabel->SetText(Placing(season.lastFinishPosition));
  highestClubFinishLabel->SetText(Placing(season.position));
  // A negative score is shown as 0.
  highestClubScoreLabel->SetText(Grouped(std::max(season.highestClubScore, 0)));
  // Without a name, or with a score of -1, there is no best player to show, and the label keeps
  // its text. The labels above are already set by then.
  if (season.playerName.empty() || season.highestPlayerScoreValue == -1) return;
  highestPlayerScoreLabel->SetText(BestPlayer(season.playerName, season.highestPlayerScoreValue));
}

void CCClubTurfWarEntry::Init(const std::vector<TurfWarSeasonStats>& seasons) {
  // An empty list is replaced by a default season, so that the next line can decide about
  // highScoreParent before the function returns.
  const TurfWarSeasonStats season = seasons.empty() ? TurfWarSeasonStats() : seasons.front();
  highScoreParent->SetActive(!season.highestPlayerScoreName.empty());
  if (seasons.empty()) return;
  recordLabel->SetText(ToText(season.wins) + "/" + ToText(season.losses));
  highTrophiesLabel->SetText(Grouped(season.highestTrophyCount));
  highClubScoreLabel->SetText(Grouped(season.highestClubScore));
  currentTrophies->SetText(Grouped(season.trophyCount));
  highPlayerScoreLabel->SetText(BestPlayer(season.highestPlayerScoreName, season.highestPlayerScoreValue));
  // The image arrives later than the texts. This entry is passed as the owner of the load.
  ImageLoader::Load(this, season.highestPlayerScoreImageUrl, highScorePlayerImage, ImageLoader::SetActive);
}
