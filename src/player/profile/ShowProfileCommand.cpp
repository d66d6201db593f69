#include "player/profile/ShowProfileCommand.h"

#include "avatar/menu/AvatarManager.h"
#include "avatar/wardrobe/cards/ApparelProfileCommand.h"
#include "clubs/CountryClubDeepLinks.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "events/circle/WinnersCircleLogic.h"
#include "menu/header/HeaderCommand.h"
#include "menu/header/HeaderEntry.h"
#include "net/api/account/CustomImagesAllowedRequest.h"
#include "net/api/catalogue/GetSetOfTheWeekRequest.h"
#include "net/api/inventory/GetPlayerInventoryRequest.h"
#include "net/api/players/GetPlayerInfoRequest.h"
#include "net/api/players/GetPlayerStatsRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/api/players/GetScoreHistoryRequest.h"
#include "net/transport/Send.h"
#include "player/profile/ProfileStatsPanel.h"
#include "services/EventLogic.h"
#include "shop/StoreDeepLinks.h"
#include "shop/catalogue/ItemList.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/equipment/EquipmentLogic.h"
#include "shop/equipment/inventory/LoadInventoryCommand.h"
#include "shop/gear/GearProgressCommand.h"
#include "social/FriendRequestConfirmatonPanel.h"
#include "social/FriendsLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

using StringTable::GetString;
using Tab = ProfileStatsPanel::Tab;

Ref<ShowProfileCommand> ShowProfileCommand::Create(BaseCommand* parent, std::int32_t csUserId) {
  const auto command = TypedBaseCommand::Create(parent);
  command->csUserId = csUserId;
  return command;
}
Ref<ShowProfileCommand> ShowProfileCommand::Create(BaseCommand* parent, const std::string& userId) {
  const auto command = TypedBaseCommand::Create(parent);
  command->userId = userId;
  return command;
}
Ref<ShowProfileCommand> ShowProfileCommand::Create(BaseCommand* parent, const std::shared_ptr<Player>& player,
                                                   Category category) {
  const auto command = TypedBaseCommand::Create(parent);
  command->player = player;
  command->category = category;
  return command;
}

bool ShowProfileCommand::IsOwn() const { return player == PlayerLogic::CurrentPlayer(); }

Routine ShowProfileCommand::RunInternal() {
  if (!player) co_await LoadPlayerData();
  if (!player) co_return;
  csUserId = player->csUserId;
  userId = player->userId;
  CreateHandle();
  if (IsOwn()) AskForCustomImages();
  co_await Call(LoadInventoryCommand::Create(this));  // the pages of items tell whether the viewer has them
  if (!IsOwn()) co_await LoadCCInvitationStatus();
  SetPanel();
  profilePanel->clicks->EnableDeviceKeys();  // going back while the lists load counts once they are here
  co_await (SwingDeviceManager::IsDeviceMode() ? LoadStats() : LoadEquipment());
  co_await ShowCategory();
  CheckForFTE();
  profilePanel->LockTabs(false);
  profilePanel->clicks->DisableDeviceKeys();
  co_await ClickLoop();
  CloseApparel();
  if (followsResult) FollowResult();
  co_await profilePanel->OutAnimation();
}

void ShowProfileCommand::FollowResult() const {
  if (result == CommandResult::ZazUraz) ApplicationEventManager::onDeepLink->Raise(std::make_shared<ZazUrazDeepLink>());
  if (result == CommandResult::CountryClub)
    ApplicationEventManager::onDeepLink->Raise(std::make_shared<CountryClubsDeepLink>());
}

Routine ShowProfileCommand::LoadPlayerData() {
  if (userId.empty() && csUserId != 0) {
    const auto card = New<GetPlayerInfoRequest>(csUserId);
    if (!co_await Send(this, card, GetString("webrequest.playerdata")) || !card->response->playerInfoData) co_return;
    playerInfoData = card->response->playerInfoData;
    userId = playerInfoData->userId;
  }
  if (userId.empty()) {
    Log(LogLevel::Error, "Unable to load player data without userId or csUserId.");
    co_return;
  }
  if (PlayerLogic::CurrentPlayer() && userId == PlayerLogic::CurrentPlayer()->userId) {
    player = PlayerLogic::CurrentPlayer();
    co_return;
  }
  const auto profile = New<GetProfileRequest>(userId);
  if (co_await Send(this, profile, GetString("webrequest.playerdata")))
    player = PlayerLogic::CreatePlayerFromProfile(*profile, false);
}

// Whether the player may upload pictures. Nobody waits for the answer.
void ShowProfileCommand::AskForCustomImages() {
  SendBehind(this, New<CustomImagesAllowedRequest>(), {.showProgress = false, .showFailureMessage = false});
}

void ShowProfileCommand::CreateHandle() {
  const auto handle = HeaderCommand::TemplateCurrency();
  handle->Init(IsOwn() ? "Header.StatsEquipment" : "", HeaderMode::Sub, ColorLogic::ProfileHeader);
  if (!IsOwn()) handle->headerLine = StringTable::GetFormattedString("UsersProfile", player->username);
  handle->onBackButton.Add(this, &ShowProfileCommand::OnBackButton);
  handle->onHardCurrency.Add(this, [this] { StartRoutine(GetCredits()); });
  handle->onSoftCurrency.Add(this, [this] { StartRoutine(GetCoins()); });
  HeaderEntry::Show(this, handle);
}
void ShowProfileCommand::OnBackButton() {
  if (profilePanel) profilePanel->clicks->FakeClick(ApplicationEventManager::AndroidBackKeyObject());
}
Routine ShowProfileCommand::GetCredits() { return OpenPurchaseFlow(InAppSubPanel::Credits); }
Routine ShowProfileCommand::GetCoins() { return OpenPurchaseFlow(InAppSubPanel::Coins); }
Routine ShowProfileCommand::OpenPurchaseFlow(InAppSubPanel page) {
  if (std::exchange(purchaseFlowUp, true)) co_return;
  co_await Call(PurchaseFlowCommand::CreateForBalances(this, page));
  purchaseFlowUp = false;
}

void ShowProfileCommand::SetPanel() {
  using FriendButton = ProfileStatsPanel::FriendButton;
  const FriendButton button = FriendsLogic::IsFriend(userId)          ? FriendButton::Remove
                              : FriendsLogic::IsPendingFriend(userId) ? FriendButton::Decline
                                                                      : FriendButton::None;
  isPlayerBlocked = FriendsLogic::IsPlayerBlocked(userId);
  profilePanel = OwnPanel(this, CreateProfileStatsPanel());
  profilePanel->Init(player, button, isPlayerBlocked, allowSellingEquipment);
  profilePanel->HideCCInviteButtons(isPlayerInvitedToCC);
  profilePanel->LockTabs(true);
  if (isCCRequest) profilePanel->HideCCRequest();
  if (showResumeTimer && SessionLogic::IsMultiplayerGame()) StartRoutine(ResumeTimer());
  AvatarManager::HideMenuAvatar();
}
void ShowProfileCommand::ShowPanels(bool isShown) {
  isReplaced = !isShown;
  profilePanel->Hide(isReplaced);
  UpdateParts();
}
void ShowProfileCommand::UpdateParts() {
  if (!profilePanel) return;
  if (IsRunning() && !isReplaced) {
    ResumeMany({apparelProfileCommand});
    CheckForFTE();
  } else {
    SuspendMany({apparelProfileCommand});
    EndFte();
  }
}
Routine ShowProfileCommand::ShowCategory() {
  if (category == Category::Equipment) co_await EditEquipment();
  if (category == Category::Apparel) co_await EditApparel();
  if (category == Category::Avatar) co_await EditAvatar();
}

// The live game that waits behind this screen goes on without asking.
Routine ShowProfileCommand::ResumeTimer() {
  const double seconds = MobileConfigRepository::Vars().multiplayer.dialogTimeout;
  const bool isOurTurn = SessionLogic::AmITheActiveSessionPlayer();
  const DateTime end = DateTime::UtcNow() + TimeSpan::FromSeconds(seconds);
  co_await Seconds(0.5);
  profilePanel->ShowTimer(GetString(isOurTurn ? "multiplayer.autoresume.your" : "multiplayer.autoresume.opponent") +
                              GetString("multiplayer.autoresume"),
                          end);
  co_await Until([end] { return DateTime::UtcNow() >= end; });
  Exit();
}

Routine ShowProfileCommand::ClickLoop() {
  const auto clicks = profilePanel->clicks;
  while (result == CommandResult::None) {
    const auto clicked = co_await clicks->NextOrBack();
    if (clicked == ApplicationEventManager::AndroidBackKeyObject()) co_return;
    co_await HandleClick(clicked);
  }
}
Routine ShowProfileCommand::HandleClick(Ref<GameObject> clicked) {
  const auto* tab = clicked->Find<Toggle>();
  if (tab && !tab->Value()) co_return;  // the one that another has just replaced
  if (tab) CloseApparel();
  using Action = Routine (ShowProfileCommand::*)();
  static const std::map<std::string, Action> actions{{"Button_Photo", &ShowProfileCommand::UploadProfilePhoto},
                                                     {"Button_Get_Credits", &ShowProfileCommand::GetCredits},
                                                     {"Button_Get_Coins", &ShowProfileCommand::GetCoins},
                                                     {"Button_Edit_Equipment", &ShowProfileCommand::EditEquipment},
                                                     {"Button_Edit_Apparel", &ShowProfileCommand::EditApparel},
                                                     {"Button_Edit_Avatar", &ShowProfileCommand::EditAvatar},
                                                     {"Button_Sell", &ShowProfileCommand::SellClubs},
                                                     {"Button_Friend_Add", &ShowProfileCommand::AddFriend},
                                                     {"Button_Friend_Remove", &ShowProfileCommand::RemoveFriend},
                                                     {"Button_Friend_Decline", &ShowProfileCommand::DeclineFriend},
                                                     {"Button_Friend_Block", &ShowProfileCommand::BlockUser},
                                                     {"Button_Friend_UnBlock", &ShowProfileCommand::UnblockUser},
                                                     {"Button_CC_Invite", &ShowProfileCommand::CCInviteUser},
                                                     {"Button_CC_Request", &ShowProfileCommand::CCRequestUser},
                                                     {"Button_Gift_Member", &ShowProfileCommand::CCGiftUser},
                                                     {"Tab_Equipment", &ShowProfileCommand::LoadEquipment},
                                                     {"Tab_Apparel", &ShowProfileCommand::SwitchToApparel},
                                                     {"Tab_Stats", &ShowProfileCommand::LoadStats},
                                                     {"Tab_Scores", &ShowProfileCommand::LoadHistory},
                                                     {"Tab_Awards", &ShowProfileCommand::LoadBadges},
                                                     {"achievementsCheckbox", &ShowProfileCommand::LogCareerAwards},
                                                     {"Button_Sort_Date", &ShowProfileCommand::SortByDate},
                                                     {"Button_Sort_Rank", &ShowProfileCommand::SortByRank}};
  if (clicked->name == "Button_View_Stats") {
    co_await LoadProfileStatsEquipment(clicked);
  } else if (const auto action = actions.find(clicked->name); action != actions.end()) {
    co_await (this->*action->second)();
  }
}

// In some games everybody plays with the same clubs.
Routine ShowProfileCommand::LoadEquipment() {
  if (profilePanel->profileStatsHistoryPanel->needsEquipmentData) {
    if (GameLogic::IsInSetOfTheWeekGame()) {
      co_await GetSetOfTheWeek();
    } else if (GameLogic::IsWinnerCircleGame()) {
      profilePanel->SetupEquipmentTab(WinnersCircleLogic::GetListOfCustomClubs().items, true);  // not in the store
    } else {
      co_await GetPlayerInventory();
    }
  }
  profilePanel->SetActivePanel(Tab::Equipment);
}
Routine ShowProfileCommand::GetPlayerInventory() {
  const auto request = New<GetPlayerInventoryRequest>(IsOwn() ? 0 : csUserId);
  request->topShop = request->equippedOnly = true;
  if (!co_await Send(this, request, GetString("gettingInventory"))) co_return;
  profilePanel->SetupEquipmentTab(EquipmentLogic::EquippedItemList(*request->response));
}
Routine ShowProfileCommand::GetSetOfTheWeek() {
  const auto request = New<GetSetOfTheWeekRequest>(GameLogic::Game().setOfTheWeekId);
  if (!co_await Send(this, request, GetString("gettingInventory"))) co_return;
  profilePanel->SetupEquipmentTab(ZazUrazLogic::GetListFromCustomClub(*request->response)->items);
}
Routine ShowProfileCommand::SwitchToApparel() {
  const auto progress = co_await Call(GearProgressCommand::CreateForUserId(this, userId));
  if (progress->result != GearProgressCommand::CommandResult::Success) co_return OnBackButton();
  apparelProfileCommand = ApparelProfileCommand::Create(this, player, true);
  apparelProfileCommand->Run();
  profilePanel->SetActivePanel(Tab::Apparel);
}
void ShowProfileCommand::CloseApparel() {
  if (const auto command = std::exchange(apparelProfileCommand, nullptr)) command->Destroy();
}
Routine ShowProfileCommand::LoadStats() {
  const Ref<ProfileStatsHistoryPanel> lists = profilePanel->profileStatsHistoryPanel;
  if (lists->needsStatsData) {
    using Category = PlayerStatsCategory;
    ProfileStatsHistoryPanel::Stats stats;
    for (const Category one :
         {Category::Scoring, Category::Driving, Category::Approach, Category::Putting, Category::Tournaments}) {
      const auto request = New<GetPlayerStatsRequest>(csUserId, one, StatsFilterType::Career);
      if (!co_await Send(this, request, StringTable::GetFormattedString("webrequest.playerstats", ToText(one)))) break;
      stats[one] = request->response->stats;
    }
    if (stats.contains(Category::Tournaments)) lists->SetupStatsTab(std::move(stats));
  }
  profilePanel->SetActivePanel(Tab::Stats);
}
Routine ShowProfileCommand::LoadHistory() {
  const Ref<ProfileStatsHistoryPanel> lists = profilePanel->profileStatsHistoryPanel;
  if (lists->needsHistoryData) {
    const auto request = New<GetScoreHistoryRequest>(csUserId, 30);
    if (co_await Send(this, request, GetString("webrequest.scorehistory")))
      lists->SetupHistoryTab(request->response->scores);
  }
  profilePanel->SetActivePanel(Tab::ScoreHistory);
}
Routine ShowProfileCommand::LoadBadges() {
  const Ref<ProfileStatsHistoryPanel> lists = profilePanel->profileStatsHistoryPanel;
  if (lists->needsAwardData) {
    const auto request = New<GetPlayerBadgesRequest>(userId);
    if (co_await Send(this, request, GetString("webrequest.getbadges"))) lists->SetUpAwards(*request->response);
  }
  profilePanel->SetActivePanel(Tab::Awards);
}
Routine ShowProfileCommand::LogCareerAwards() {
  const bool isInGame = SessionLogic::InGame();
  const char* place = IsOwn()                           ? (isInGame ? "InGameProfile" : "Profile")
                      : !FriendsLogic::IsFriend(userId) ? "InGameOpponentProfile"
                      : isInGame                        ? "InGameFriendProfile"
                                                        : "FriendProfile";
  EventLogic::LogEvent("GoalsAndAchievements", "CareerAwards", "Navigation", place);
  co_return;
}
Routine ShowProfileCommand::SortByDate() {
  profilePanel->SortAwards(ProfileStatsHistoryPanel::BadgeSort::Date);
  co_return;
}
Routine ShowProfileCommand::SortByRank() {
  profilePanel->SortAwards(ProfileStatsHistoryPanel::BadgeSort::Rank);
  co_return;
}
