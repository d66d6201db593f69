/*
 * Runs the screen on which the recipient of a gift is chosen. RunInternal sets up the header and
 * the panel and then waits, while event handlers start searches, refill the list and finally call
 * Exit. In friend mode a search filters the player's friends; otherwise it goes through
 * PlayerSearch.
 */
#include "social/friends/FindPlayerCommand.h"

#include "menu/header/HeaderCommand.h"
#include "menu/header/HeaderEntry.h"
#include "shop/store/checkout/choices/TopShopCheckoutGiftEntry.h"
#include "social/FriendsLoaderCommand.h"
#include "social/friends/FindPlayerPanel.h"
#include "social/friends/PlayerSearch.h"
#include "ui/OwnPanel.h"

Ref<FindPlayerCommand> FindPlayerCommand::Create(BaseCommand* parent, TopShopCheckoutGiftEntry* giftEntry,
                                                 bool friendMode) {
  const auto command = TypedBaseCommand::Create(parent);
  command->giftEntry = giftEntry;
  command->friendMode = friendMode;
  return command;
}

Routine FindPlayerCommand::RunInternal() {
  onComplete.Add(this, [this](BaseCommand*) { Destroy(); });
  CreateHandle();
  findPlayerPanel = OwnPanel(this, CreateFindPlayerPanel());
  findPlayerPanel->Init(friendMode, bool(giftEntry));
  findPlayerPanel->onSearch.Add(this, [this] { StartRoutine(Search()); });
  findPlayerPanel->playerList->onProfile.Add(this, [this](const auto& player) {
    // The entry is held weakly. If it is gone, the choice has no effect, but the screen still
    // closes.
    if (giftEntry) giftEntry->SetRecipient(*player);
    Exit();
  });
  if (friendMode) {
    co_await Call(FriendsLoaderCommand::Create(this, FriendsLoaderCommand::DataType::Friends));
    ShowAllFriends();
  }
  findPlayerPanel->searchInput->onChange.Add(this, [this](TextInput* input) {
    // Only an emptied input matters here: it brings back all friends or the state before the first
    // search. Other text waits for onSearch.
    if (!input->Value().empty()) return;
    if (friendMode) {
      ShowAllFriends();
    } else {
      findPlayerPanel->ClearSearchResults();
    }
  });
  co_await Wait();
}

void FindPlayerCommand::CreateHandle() {
  const auto handle = HeaderCommand::TemplateProfileLevelTier();
  handle->Init(friendMode ? "TopShop.Gifting.ChooseFriendToGift" : "TopShop.Gifting.SelectPlayerToGift",
               HeaderMode::Sub, ColorLogic::JexGreen);
  handle->forceFullAnimation = true;
  handle->onBackButton.Add(this, [this] { Exit(); });
  HeaderEntry::Show(this, handle);
}

Routine FindPlayerCommand::Search() {
  const std::string query = findPlayerPanel->Query();
  // This must come before the length check, which would also stop an empty query but leave the
  // input selected.
  if (friendMode && query.empty()) {
    findPlayerPanel->searchInput->Deselect();  // all friends are there again
    co_return;
  }
  if (CharacterCount(query) < FindPlayerPanel::shortestQuery) co_return;

  std::optional<FriendsLogic::Friends> found;
  if (friendMode) {
    found = FriendsLogic::GetFriendsSortedByUsername();
    // Case is ignored and only the start of the name counts: "ann" keeps "Annika" but drops
    // "Joanna".
    std::erase_if(*found, [&](const auto& one) { return !ToLower(one->username).starts_with(ToLower(query)); });
  } else {
    found = co_await PlayerSearch::Find(Ref<BaseCommand>(this), query, PlayerSearch::Match::PartOfName);
  }
  // The input may have been emptied during the wait, and its handler has then already reset the
  // list. A late answer must not replace that.
  const bool isStillWanted = !findPlayerPanel->Query().empty();
  if (found && isStillWanted) findPlayerPanel->ShowSearchResults(*found, FindPlayerPanel::CountLine::Shown);
}

void FindPlayerCommand::ShowAllFriends() {
  findPlayerPanel->ShowSearchResults(FriendsLogic::GetFriendsSortedByUsername(), FindPlayerPanel::CountLine::Hidden);
}
