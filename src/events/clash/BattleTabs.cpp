/*
 * Runs the tabs for prizes, ranking and help and fills their panels. The first two take the same
 * path: send one request, create the panel whether or not it succeeded, and call Init only with a
 * response. Their factories copy what they need from the club's data, so they don't depend on it
 * afterwards. The help tab loads nothing and waits for a click instead. None of them returns by
 * itself; they idle until they are stopped from outside.
 */
#include "events/clash/BattleTabs.h"

#include "clubs/ClubLoading.h"
#include "core/strings/StringTable.h"
#include "core/text/Extensions.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "events/clash/BattleTabPanels.h"
#include "net/api/clubs/GetCCEventLeaderboardRequest.h"
#include "net/api/clubs/GetCCEventRewardsRequest.h"
#include "net/transport/FailedWith.h"
#include "net/transport/ServerError.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"
#include "ui/links/ExternalLinkLogic.h"

using StringTable::GetString;

// ---- Prizes

PANEL(CreateClashRewardsPanel, ClashRewardsPanel, "Clash/ClashRewardsPanel", BaseWidth)

Ref<BattleRewardsCommand> BattleRewardsCommand::Create(BaseCommand* parent, const CountryClubEvent& event) {
  const auto command = TypedBaseCommand::Create(parent);
  command->ccEvent = event;
  return command;
}
Routine BattleRewardsCommand::RunInternal() {
  const auto request = New<GetCCEventRewardsRequest>();
  request->eventId = ccEvent.countryClubEventId;
  const SendOptions options{.message = GetString("webrequest.getrewards"),
                            .shouldShowFailure = Except(ServerError::NoClashExistsForEventId)};
  const bool isThere = co_await ClubLoading::SendAsMember(Ref<BaseCommand>(this), request, options);
  const auto panel = OwnPanel(this, CreateClashRewardsPanel());
  if (isThere) panel->Init(*request->response, ccEvent);
  // Returning would end the tab, so the command waits frame by frame and keeps its panel.
  for (;;) co_await NextFrame();
}

void ClashRewardsPanel::Init(const GetCCEventRewardsResponse& data, const CountryClubEvent& event) {
  const ClubEventScore& own = data.clubScore;
  // Position 0 stands for a club without a place, so the notice replaces the position.
  noGameParent->SetActive(own.position == 0);
  positionParent->SetActive(own.position != 0);
  positionLabel->SetText(Format(StringTable::GetExpandedString("ClashRewardsPanel.currentPosition"),
                                {IntExtension::ToOrdinal(own.position), ToText(own.score, "N0")}));
  // Pictures are given out by index, not by standingStart: row 0 gets the first-place picture. The
  // list therefore has to arrive sorted by place. From the fourth row on, the picture is empty.
  const std::string pictures[] = {event.imageFirstPlacePrize, event.imageSecondPlacePrize, event.imageThirdPlacePrize};
  for (std::size_t i = 0; i < data.rewardList.size(); ++i) {
    const ClubEventReward& reward = data.rewardList[i];
    const auto row = Instantiate(entryPrefab, grid->gameObject);
    row->Init(reward, i < std::size(pictures) ? pictures[i] : "");
    // The own reward's range must lie within the row's range. With an own range of 5 to 5, the row
    // 4 to 10 is marked and the row 1 to 3 isn't, since 5 > 3. A start of 0 means no reward, so no
    // row is marked.
    const bool isOwn = data.reward.standingStart > 0 && reward.standingStart <= data.reward.standingStart &&
                       data.reward.standingEnd <= reward.standingEnd;
    if (isOwn) row->Highlight();
  }
}

void ClashRewardEntry::Init(const ClubEventReward& reward, const std::string& prizePicture) {
  const std::string first = ToText(reward.standingStart), last = ToText(reward.standingEnd);
  // A range of one place shows a single number: 1 and 1 give "1", while 4 and 10 give "4 - 10".
  standingLabel->SetText(first == last ? first : first + " - " + last);
  // Hides the section for a count of 0 or less. The text is set in either case, and a missing
  // label is tolerated.
  const auto show = [](GameObject* section, Label* label, int count, const std::string& text) {
    section->SetActive(count > 0);
    if (label) label->SetText(text);
  };
  show(passParent, passCountLabel, reward.passesCount, "x" + ToText(reward.passesCount, "N0"));
  // For tees and flags the count only decides whether the section is visible; the text comes
  // ready-made from the response.
  show(teeParent, teeLabel, reward.eventTeesCount, reward.eventTees);
  show(flagsParent, flagsLabel, reward.eventFlagsCount, reward.eventFlags);
  show(courseBuilderParent, courseBuilderLabel, reward.courseBuilderCount,
       "x" + ToText(reward.courseBuilderCount, "N0"));
  clubParent->SetActive(reward.topPrizeCount > 0 || !prizePicture.empty());
  // Without a picture ClubIcon keeps the state of its template. With one it is switched off, and
  // the picture goes into RewardIcon.
  if (prizePicture.empty()) return;
  ClubIcon->SetActive(false);
  ImageLoader::Load(this, MediaProvider::GetMediaUrl(prizePicture), RewardIcon, ImageLoader::SetActive);
}

// ---- The ranking

PANEL(CreateClashLeaderboardPanel, ClashLeaderboardPanel, "Clash/ClashLeaderboardPanel", BaseWidth)

Ref<BattleLeaderboardCommand> BattleLeaderboardCommand::Create(BaseCommand* parent, const CountryClubData& club) {
  const auto command = TypedBaseCommand::Create(parent);
  command->clubName = club.name;
  // Needs at least one event, because front() is taken unchecked.
  command->eventId = club.clubEvents.front().countryClubEventId;
  return command;
}
Routine BattleLeaderboardCommand::RunInternal() {
  const auto request = New<GetCCEventLeaderboardRequest>();
  request->eventId = eventId;
  const SendOptions options{.message = GetString("webrequest.gettingLeaderboard")};
  const bool isThere = co_await ClubLoading::SendAsMember(Ref<BaseCommand>(this), request, options);
  const auto panel = OwnPanel(this, CreateClashLeaderboardPanel());
  if (isThere) panel->Init(*request->response, clubName);
  for (;;) co_await NextFrame();
}
void ClashLeaderboardPanel::Init(const GetCCEventLeaderboardResponse& data, const std::string& ownClub) {
  for (const auto& club : data.clubs) {
    Instantiate(entryPrefab, grid->gameObject)->Init(club);
    // The other clubs only get their row. If several clubs had the same name, the last of them
    // would set the header.
    if (club.countryClubName != ownClub) continue;
    subHeaderLabel->SetText(Format(GetString("clashLeaderboardHeader"),
                                   {IntExtension::ToOrdinal(club.position), ToText(club.score, "N0")}));
  }
}

// ---- Help

PANEL(CreateClashEventHelpPanel, ClashEventHelpPanel, "Clash/ClashHelpPanel", BaseWidth)

Ref<ClickListener> ClashEventHelpPanel::CreateClickListener() const { return ListenTo(helpButton); }

Routine BattleHelpCommand::RunInternal() {
  const auto panel = OwnPanel(this, CreateClashEventHelpPanel());
  const auto clicks = panel->CreateClickListener();
  co_await clicks;  // only once, because the page is open then
  ExternalLinkLogic::OpenCommunitySiteHelpPageClash();
  for (;;) co_await NextFrame();
}
