#include "clubs/old/CC_InfoHomePanel.h"

#include "clubs/CCLogic.h"
#include "clubs/CountryClubData.h"
#include "core/text/DateTimeHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "ui/ClickListener.h"

void CC_ActivePlayerEntry::Init(int index, const CountryClubContributer& contributer) {
  rowNumber->SetText(ToText(index));
  playerName->SetText(contributer.username);
  contribution->SetText(ToText(contributer.contributions, "N0"));
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(contributer.country + ".png"), flag, ImageLoader::SetActive);
  ImageLoader::Load(this, contributer.avatarImageUrl, image, ImageLoader::SetActive);
}

void CC_MemberActivityEntry::Init(const CountryClubActivityData& activity) {
  date->SetText(DateTimeHelper::ShortDayAndMonth(activity.dateCreated.ToLocal()));
  message->SetText(activity.textBody);
}

static void RemoveRows(GameObject& grid) {
  for (const auto& row : std::vector(grid.Children())) row->DestroyNow();
}

void CC_InfoHomePanel::UpdateHome(const CountryClubData& club) {
  card->Init(club);
  levelGauge->Init(club);
  eventButtons->gameObject->SetActive(CCLogic::IsInClub() && club.csClubId == CCLogic::GetClubId());
  ShowContest(club);
  courseBuilderCountLabel->SetText(ToText(club.courseBuilderCount));
  RemoveRows(*activeMembersGrid);
  constexpr int most = 5;
  for (int index = 0; index < std::min(most, int(club.contributers.size())); ++index) {
    const auto row = Instantiate(activeMemberPrefab, activeMembersGrid);
    row->gameObject->name = club.contributers[index].username;
    row->Init(index + 1, club.contributers[index]);
  }
}

// Shows the clash while it runs, and its results until there is a turf war.
void CC_InfoHomePanel::ShowContest(const CountryClubData& club) {
  const bool hasClash = !club.clubEvents.empty();
  const bool isClashOn = hasClash && club.clubEvents.front().timeToEndValue > 0;
  if (isClashOn || (hasClash && CCLogic::TurfWarState() == TurfWarData::TurfWarState::None)) {
    eventButtons->ShowClash(club);
  } else {
    eventButtons->ShowTurfWar();
  }
}

void CC_InfoHomePanel::AttachTo(ClickListener& clicks) const {
  clicks.Attach(eventButtons->turfWarsButton->button);
  clicks.Attach(eventButtons->clashButton->activeButton);
  clicks.Attach(eventButtons->clashButton->noActiveEventButton);
}

void CC_InfoHomePanel::SetActivityStream(const std::vector<CountryClubActivityData>& activities) {
  RemoveRows(*activityGrid);
  activityParent->SetActive(!activities.empty());
  for (const auto& activity : activities) Instantiate(activityPrefab, activityGrid)->Init(activity);
}
