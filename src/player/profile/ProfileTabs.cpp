/*
 * Loads the lists beside the card and switches the panel between them. HandleClick turns the name
 * of the pressed object into a loader, which asks the server only while the list panel still
 * reports that it needs the data. The same flag is read again after the request, and Show moves to
 * the new tab or keeps the old one accordingly. Apparel differs: it runs as a command of its own,
 * which is closed when another tab takes over. Init has to come first, since the loaders use the
 * profile, panel and player it stores.
 */
#include "player/profile/ProfileTabs.h"

#include "avatar/wardrobe/cards/ApparelProfileCommand.h"
#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "events/circle/WinnersCircleLogic.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/api/catalogue/GetSetOfTheWeekRequest.h"
#include "net/api/inventory/GetPlayerInventoryRequest.h"
#include "net/api/players/GetPlayerStatsRequest.h"
#include "net/api/players/GetScoreHistoryRequest.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "shop/catalogue/ItemList.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/equipment/EquipmentLogic.h"
#include "shop/gear/GearProgressCommand.h"
#include "shop/store/TopShopData.h"
#include "shop/store/card/TopShopDetailCardCommand.h"
#include "social/FriendsLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "ui/ClickListener.h"

using StringTable::GetString;

void ProfileTabs::Init(BaseCommand* ofProfile, ProfileStatsPanel* panel, const std::shared_ptr<Player>& shown) {
  profile = ofProfile;
  profilePanel = panel;
  player = shown;
}
// Compares pointers and not ids, so the profile counts as the viewer's own only if Init was given
// the very object that PlayerLogic holds.
bool ProfileTabs::IsOwn() const { return player == PlayerLogic::CurrentPlayer(); }

// In device mode the panel hides the equipment and apparel tabs, so the statistics come first
// there.
Routine ProfileTabs::ShowFirst() { return SwingDeviceManager::IsDeviceMode() ? LoadStats() : LoadEquipment(); }

Routine ProfileTabs::HandleClick(Ref<GameObject> clicked) {
  using BadgeSort = ProfileStatsHistoryPanel::BadgeSort;
  const std::string& name = clicked->name;
  if (name == "Button_View_Stats") co_return co_await LoadProfileStatsEquipment(clicked);
  if (name == "Button_Sort_Date") co_return profilePanel->SortAwards(BadgeSort::Date);
  if (name == "Button_Sort_Rank") co_return profilePanel->SortAwards(BadgeSort::Rank);

  // There is no co_return here because none is needed: the checkbox isn't in the map below, so the
  // lookup finds nothing and the routine ends.
  if (name == "achievementsCheckbox") LogCareerAwards();
  using Load = Routine (ProfileTabs::*)();
  // The keys are the names of the toggles' objects, so renaming one of those objects cuts its tab
  // off from its loader.
  static const std::map<std::string, Load> tabs{{"Tab_Equipment", &ProfileTabs::LoadEquipment},
                                                {"Tab_Apparel", &ProfileTabs::SwitchToApparel},
                                                {"Tab_Stats", &ProfileTabs::LoadStats},
                                                {"Tab_Scores", &ProfileTabs::LoadHistory},
                                                {"Tab_Awards", &ProfileTabs::LoadBadges}};
  if (const auto tab = tabs.find(name); tab != tabs.end()) co_await (this->*tab->second)();
}

// If a tab's data couldn't be loaded, the previous tab stays, and the next press on the tab tries again.
void ProfileTabs::Show(Tab tab, bool isLoaded) {
  if (isLoaded) shownTab = tab;
  // Tests the tab that stays, not the one asked for. If the statistics fail to load while apparel
  // is open, shownTab is still Apparel and its command goes on.
  if (shownTab != Tab::Apparel) CloseApparel();
  // Needed after a failure as well, to put the tabs back to the list that is still shown.
  profilePanel->SetActivePanel(shownTab);
}

// In some games everybody plays with the same clubs.
Routine ProfileTabs::LoadEquipment() {
  // A filled list is not fetched again on later presses; only the switch at the end remains.
  if (profilePanel->profileStatsHistoryPanel->needsEquipmentData) {
    if (GameLogic::IsInSetOfTheWeekGame()) {
      co_await GetSetOfTheWeek();
    } else if (GameLogic::IsWinnerCircleGame()) {
      profilePanel->SetupEquipmentTab(WinnersCircleLogic::GetListOfCustomClubs().items, true);  // not in the store
    } else {
      co_await GetPlayerInventory();
    }
  }
  // The branches return no result, so the flag tells whether a list has arrived.
  Show(Tab::Equipment, !profilePanel->profileStatsHistoryPanel->needsEquipmentData);
}
// Doesn't look at needsEquipmentData, so it can also refresh a list that is already filled. If the
// request fails, the list stays as it was. The viewer's own bag is asked for with 0 in place of an
// id.
Routine ProfileTabs::GetPlayerInventory() {
  const auto request = New<GetPlayerInventoryRequest>(IsOwn() ? 0 : player->csUserId);
  request->topShop = request->equippedOnly = true;
  if (!co_await Send(profile, request, GetString("gettingInventory"))) co_return;
  profilePanel->SetupEquipmentTab(EquipmentLogic::EquippedItemList(*request->response));
}
Routine ProfileTabs::GetSetOfTheWeek() {
  const auto request = New<GetSetOfTheWeekRequest>(GameLogic::Game().setOfTheWeekId);
  if (!co_await Send(profile, request, GetString("gettingInventory"))) co_return;
  profilePanel->SetupEquipmentTab(ZazUrazLogic::GetListFromCustomClub(*request->response)->items);
}
Routine ProfileTabs::SwitchToApparel() {
  const auto progress = co_await Call(GearProgressCommand::CreateForUserId(profile, player->userId));
  // Without the gear progress the apparel can't be shown. Unlike the other tabs, which fall back
  // to the previous one, this acts as if the back key had been pressed.
  if (progress->result != GearProgressCommand::CommandResult::Success) {
    co_return profilePanel->clicks->FakeClick(ApplicationEventManager::AndroidBackKeyObject());
  }
  // Pressing the tab again arrives here with the earlier command still open, so that one is
  // destroyed before its successor is stored.
  CloseApparel();
  apparelProfileCommand = ApparelProfileCommand::Create(profile, player, true);
  // Not awaited: the command lives as long as the tab is open, and CloseApparel ends it.
  apparelProfileCommand->Run();
  Show(Tab::Apparel, true);
}
void ProfileTabs::CloseApparel() {
  // The member is emptied before Destroy, so a call that comes in meanwhile finds nothing to
  // close. With no command open, nothing happens.
  if (const auto command = std::exchange(apparelProfileCommand, nullptr)) command->Destroy();
}
Routine ProfileTabs::LoadStats() {
  const Ref<ProfileStatsHistoryPanel> lists = profilePanel->profileStatsHistoryPanel;
  if (lists->needsStatsData) {
    using Category = PlayerStatsCategory;
    ProfileStatsHistoryPanel::Stats stats;
    // The order matters: Tournaments has to stay last, because the check after the loop takes its
    // presence as proof that all five requests succeeded. If Putting fails, the map holds three
    // categories and no Tournaments, nothing is set up, and the next press starts again with
    // Scoring.
    for (const Category one :
         {Category::Scoring, Category::Driving, Category::Approach, Category::Putting, Category::Tournaments}) {
      const auto request = New<GetPlayerStatsRequest>(player->csUserId, one, StatsFilterType::Career);
      if (!co_await Send(
              profile, request,
              StringTable::GetFormattedString("webrequest.playerstats", GetString("Profile." + ToText(one)))))
        break;
      stats[one] = request->response->stats;
    }
    if (stats.contains(Category::Tournaments)) lists->SetupStatsTab(std::move(stats));
  }
  Show(Tab::Stats, !lists->needsStatsData);
}
Routine ProfileTabs::LoadHistory() {
  const Ref<ProfileStatsHistoryPanel> lists = profilePanel->profileStatsHistoryPanel;
  if (lists->needsHistoryData) {
    const auto request = New<GetScoreHistoryRequest>(player->csUserId, 30);
    if (co_await Send(profile, request, GetString("webrequest.scorehistory")))
      lists->SetupHistoryTab(request->response->scores);
  }
  Show(Tab::ScoreHistory, !lists->needsHistoryData);
}
Routine ProfileTabs::LoadBadges() {
  const Ref<ProfileStatsHistoryPanel> lists = profilePanel->profileStatsHistoryPanel;
  if (lists->needsAwardData) {
    // Badges go by userId, while the requests for inventory, statistics and scores take csUserId.
    // The two can't be swapped.
    const auto request = New<GetPlayerBadgesRequest>(player->userId);
    if (co_await Send(profile, request, GetString("webrequest.getbadges"))) lists->SetUpAwards(*request->response);
  }
  Show(Tab::Awards, !lists->needsAwardData);
}
void ProfileTabs::LogCareerAwards() const {
  const bool isInGame = SessionLogic::InGame();
  // The tests run in this order, so isInGame makes a difference only for the viewer's own profile
  // and for friends.
  const char* place = IsOwn()                                   ? (isInGame ? "InGameProfile" : "Profile")
                      : !FriendsLogic::IsFriend(player->userId) ? "InGameOpponentProfile"
                      : isInGame                                ? "InGameFriendProfile"
                                                                : "FriendProfile";
  EventLogic::LogEvent("GoalsAndAchievements", "CareerAwards", "Navigation", place);
}

// Item details

Routine ProfileTabs::LoadProfileStatsEquipment(Ref<GameObject> clicked) {
  // The item is held by a pointer of its own, so it outlives the entry should the list be rebuilt
  // during the waits below.
  const auto item = clicked->FindInParents<EquipmentProfileEntry>()->zazUrazItem;
  profilePanel->ShowContent(false);
  LogViewSpec();
  if (const auto details = co_await FetchDetails(item)) {
    const auto card = TopShopDetailCardCommand::CreateFromGivenWrapper(profile, details, allowAutoEquip, false);
    // Details of a wedge can cover its whole set, so the item whose button was pressed is picked.
    card->shopData->Choose(*item);
    card->shopData->showRecommendation = false;
    co_await Call(card);
  }
  // Reached after a failed fetch too; otherwise the profile would stay hidden.
  profilePanel->ShowContent(true);
}

RoutineOf<std::shared_ptr<ItemWrapper>> ProfileTabs::FetchDetails(std::shared_ptr<const Item> item) {
  const bool isBall = item->itemType == ItemType::Ball;
  const bool isBorrowed = GameLogic::IsInSetOfTheWeekGame();
  // Only balls, wedges and the clubs of a set of the week game need a request. Anything else, such
  // as a driver in an ordinary game, is wrapped as it is and costs no wait.
  if (!isBall && !isBorrowed && item->itemCategory != ItemCategory::Wedges) {
    const auto wrapper = std::make_shared<ItemWrapper>();
    wrapper->item = item->ShallowCopy();
    co_return wrapper;
  }
  // Balls are looked up by id and clubs by gameObjectId. The parent is asked for with a ball or
  // with a wedge of the player's own, but not with a borrowed club.
  const auto request = New<GetItemRequest>(isBall ? ToText(item->id) : item->gameObjectId);
  request->returnParent = isBall || !isBorrowed;  // balls are sold by the sleeve, wedges by the set
  co_return co_await Send(profile, request, GetString("GettingItem")) ? request->response : nullptr;
}

void ProfileTabs::LogViewSpec() const {
  if (!SessionLogic::InGame())
    return EventLogic::LogTopShopNavigationEvent("ViewSpecClicked", IsOwn() ? "Profile" : "FriendProfile");
  const bool isMultiplayer = GameLogic::IsMultiplayer();
  const char* place = "InGameProfile";
  // Only a multiplayer game can have others to look at here. The remote session's player counts as
  // the opponent; anybody else, or no remote session at all, is logged as a friend.
  if (isMultiplayer && !IsOwn()) {
    const auto opponent = GameLogic::FindRemoteSession();
    place = opponent && opponent->player->userId == player->userId ? "InGameOpponentProfile" : "InGameFriendProfile";
  }
  EventLogic::LogTopShopNavigationEvent(
      "ViewSpecClicked", place, {},
      {{"IsMultiplayerGame", ToText(isMultiplayer)}, {"ViewingLocalPlayer", ToText(IsOwn())}});
}
