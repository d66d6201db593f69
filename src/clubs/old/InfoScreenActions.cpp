#include "clubs/CCLogic.h"
#include "clubs/ClubLoading.h"
#include "clubs/CountryClubData.h"
#include "clubs/home/CC_NavbarPanel.h"
#include "clubs/info/ClubForum.h"
#include "clubs/joining/CountryClubManageRequestsCommand.h"
#include "clubs/old/CountryClubInfoCommand.h"
#include "clubs/tools/ClubDialogs.h"
#include "clubs/tools/ClubMembership.h"
#include "clubs/tools/ClubRoster.h"
#include "clubs/tools/appearance/CountryClubAppearanceCommand.h"
#include "clubs/tools/recruiting/CountryClubInvitePrefsCommand.h"
#include "core/strings/StringTable.h"
#include "events/clash/BattleCommand.h"
#include "events/clash/ClashGame.h"
#include "events/turfwar/ClubContestCommand.h"
#include "events/turfwar/TurfWarHomeCommand.h"
#include "multiplayer/gifting/MPGiftingCommand.h"
#include "net/api/clubs/CreateOrGetBattleRequest.h"
#include "net/api/clubs/JoinCountryClubRequest.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/transport/Send.h"
#include "play/game/flow/GameSetupSteps.h"
#include "player/LoadProfileCommand.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "social/FriendsLogic.h"
#include "state/game/rules/GameSetup.h"
#include "state/player/PlayerLogic.h"

using StringTable::GetString;

Routine CountryClubInfoCommand::HandleClick(std::string name) {
  const Ref<BaseCommand> screen(this);
  if (name == "ButtonBack" || name == ApplicationEventManager::AndroidBackKeyName) {
    HandleBack();
  } else if (name == "ButtonTournaments") {
    LeaveFor(Result::Tournaments);
  } else if (name == "ButtonSearch") {
    LeaveFor(Result::Back);  // The search lies below this screen.
  } else if (name == "ButtonForum") {
    co_await ClubForum::Open(screen, club->name);
  } else if (name == "ButtonRequestMembership") {
    co_await RequestMembership();
  } else if (name == "ButtonQuitClub") {
    if (co_await ClubMembership::Leave(screen)) LeaveFor(Result::Back);
  } else if (name == "5b.ButtonCloseCountryClub") {
    if (co_await ClubMembership::Close(screen, *club->csClubId)) LeaveFor(Result::Back);
  } else if (name == "1.ButtonFriends") {
    co_await InviteFriends();
  } else if (name == "Button_CC_Invite") {
    co_await ManageRequests();
  } else if (name == "Button_Gift_Member") {
    co_await GiftPasses();
  } else if (name == "2.ButtonRecruitNewMembers") {
    co_await Call(CountryClubInvitePrefsCommand::Create(this));
  } else if (name == "3.ButtonRanksAndPermissions") {
    co_await roster->ShowRanks(club);
  } else if (name == "4.ButtonUpdateAppearance") {
    co_await EditAppearance();
  } else if (name == "5.ButtonTransferOwnership") {
    if (co_await roster->TransferOwnership(*club->csClubId)) {
      if (!co_await LoadClub(*club->csClubId)) co_return LeaveFor(Result::Back);  // The tools on show are the owner's.
      co_await roster->Reload(*club->csClubId);
    }
  } else if (name == "Button_TurfWarHome") {
    co_await TurfWar();
  } else if (name == "ButtonContests") {
    co_await Contests();
  } else if (name == "ButtonPlayClashEvent") {
    co_await Clash();
  }
}

// Its results can be read afterwards.
Routine CountryClubInfoCommand::RunInPlace(Ref<BaseCommand> screen) {
  isScreenInPlace = true;
  HideBars(true);
  infoPanel->Hide(true);
  co_await Call(screen);
  infoPanel->Hide(false);
  HideBars(false);
  isScreenInPlace = false;
  if (club) ShowClub();  // with what has become of its contests
}

// ---- Coming in
Routine CountryClubInfoCommand::RequestMembership() {
  const auto request = New<JoinCountryClubRequest>(*club->csClubId);
  if (!co_await Send(this, request, GetString("webrequest.requestMembershipClub"))) co_return;
  const bool isIn = request->isAutoJoined;
  co_await ClubDialogs::Tell(
      Ref<BaseCommand>(this),
      GetString(isIn ? "CC.confirm.requestsent.autojoined.title" : "CC.confirm.requestsenttitle"),
      GetString(isIn ? "CC.confirm.requestsent.autojoined" : "CC.confirm.requestsent"));
  if (!isIn) co_return;
  const auto profile = LoadProfileCommand::Create(this);
  profile->showImmediateLevelUp = profile->includeMultiPlayerResults = false;
  co_await Call(profile);
  ShowClub();  // with what members see
  StartChat();
}

Routine CountryClubInfoCommand::InviteFriends() {
  if (!CCLogic::CanInvitePlayers() || club->currentMemberCount >= club->maxMemberCount) {
    co_return FriendsLogic::ShareWithFriendsCountryClub();
  }
  HideBars(true);
  infoPanel->Hide(true);
  co_await ClubMembership::InviteFriends(Ref<BaseCommand>(this));
  infoPanel->Hide(false);
  HideBars(false);
}

Routine CountryClubInfoCommand::ManageRequests() {
  co_await RunInPlace(CountryClubManageRequestsCommand::Create(this));
  co_await roster->Reload(*club->csClubId);
}

Routine CountryClubInfoCommand::GiftPasses() {
  const auto gifting = MPGiftingCommand::Create(this);
  gifting->mode = MPGiftingCommand::DisplayMode::Pass;
  gifting->showError = true;
  gifting->club = club;
  co_await Call(gifting);
}

Routine CountryClubInfoCommand::EditAppearance() {
  const auto editor = CountryClubAppearanceCommand::Create(this, *club->csClubId);
  co_await RunInPlace(editor);
  if (editor->clubUpdated) co_await LoadClub(*club->csClubId);
}

// ---- Contests
Routine CountryClubInfoCommand::TurfWar() {
  const auto home = TurfWarHomeCommand::Create(this);
  co_await RunInPlace(home);
  if (home->result == TurfWarHomeCommand::Result::PlayTurfWarGame) LeaveFor(Result::PlayTurfWarGame);
}

Routine CountryClubInfoCommand::Contests() {
  const auto& turfWars = PlayerLogic::CurrentPlayer()->turfWarState;
  if (turfWars.empty()) co_return;
  const CountryClubEvent* clash = club->clubEvents.empty() ? nullptr : &club->clubEvents.front();
  const auto contests = ClubContestCommand::Create(this, turfWars.front(), clash, cc_NavbarPanel, navbarPanel);
  cc_NavbarPanel->DisplayPastResults(*club);
  cc_NavbarPanel->HideBackButton();
  co_await RunInPlace(contests);
  if (contests->result == ClubContestCommand::Result::PlayTurfEvent) LeaveFor(Result::PlayTurfWarGame);
  if (contests->result == ClubContestCommand::Result::PlayClashEvent) LeaveFor(Result::PlayClashEvent);
}

Routine CountryClubInfoCommand::Clash() {
  const auto battle = BattleCommand::Create(this);
  co_await RunInPlace(battle);
  if (battle->result == BattleCommand::Result::PlayGame) LeaveFor(Result::PlayClashEvent);
}

Routine CountryClubInfoCommand::CreateClashBattle() {
  const auto battle = New<CreateOrGetBattleRequest>();
  if (!co_await Send(this, battle, GetString("webrequest.searchingClub"))) co_return;
  if (battle->response->countryClubBattleId.empty()) co_return;  // Its opponent is still being looked for.
  if (!co_await SetUpClashGame(Ref<BaseCommand>(this), battle->response->countryClubBattleId)) co_return;
  result = Result::PlayClashEvent;
}
