/*
 * Shared steps of the commands that pick a player: one waits for a click, others send a request
 * and put the answer on the panel. A request that fails leaves the panel unchanged. The card
 * opened by ShowProfile() is hidden again by NextClick(), whatever is clicked next.
 */
#include "multiplayer/invite/InviteRequests.h"

#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "menu/header/HeaderEntry.h"
#include "multiplayer/invite/GameModeInvitePlayersPanel.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/api/social/SearchUserRequest.h"
#include "net/transport/Send.h"

RoutineOf<std::optional<ActorData>> InviteRequests::Search(Ref<BaseCommand> parent,
                                                           Ref<GameModeInvitePlayersPanel> panel) {
  if (!panel->CanSearch()) co_return std::nullopt;
  const auto request = New<SearchUserRequest>();
  request->username = panel->SearchText();
  const bool isAnswered = co_await Send(parent, request, StringTable::GetExpandedString("TurfWar.SearchingForMatch"));
  if (!isAnswered) co_return std::nullopt;
  // Cleared only after an answer, so the typed name survives a failed request.
  panel->ClearSearch();
  const auto& found = request->response->actors;
  panel->InitFriends(found);
  // The panel filters what was found, so both tests are needed. A single match who is offline
  // gives no row and isn't returned. Two matches with one online give one row, but the player must
  // still click it.
  if (found.size() != 1 || panel->AllInvitees().empty()) co_return std::nullopt;
  co_return found.front();
}

Routine InviteRequests::ShowProfile(Ref<BaseCommand> parent, Ref<GameModeInvitePlayersPanel> panel,
                                    std::string userId) {
  const auto request = New<GetProfileRequest>(userId);
  const SendOptions options{.message = StringTable::GetString("webrequest.updatingprofile"),
                            .allowCancel = CancelFlags::AfterError};
  if (!co_await Send(parent, request, options)) co_return;
  panel->ShowPlayerProfile(*request->response);
  panel->ShowPlayerInfo();
}

void InviteRequests::ShowHeader(BaseCommand* list) {
  HeaderEntry::Show(list, HeaderCommand::TemplateNoPlayerData(), "GameMode.Lobby", ColorLogic::ProfileHeader);
}

RoutineOf<Ref<GameObject>> InviteRequests::NextClick(Ref<GameModeInvitePlayersPanel> panel) {
  const auto clicks = panel->CreateClickListener();
  const GameObject* const closesCard = panel->playerInfoEntry->closeButton->gameObject;
  clicks->Attach(panel->playerInfoEntry->closeButton);
  const auto clicked = co_await clicks->NextOrBack();
  const bool hadCard = panel->HidePlayerInfo();
  // With a card open, its close button and the back key close just the card. With no card open,
  // the back key goes to the caller, and a click on a row hides the card and still counts.
  const bool isForCard = clicked == closesCard || clicked == ApplicationEventManager::AndroidBackKeyObject();
  if (hadCard && isForCard) co_return nullptr;
  co_return clicked;
}
