/*
 * Shows one pending system message as a login prompt and then follows its link. RunInternal picks
 * an id, fetches the message and either raises OnSkipMessage or hands over to ShowMessage, which
 * waits for a click and marks the message as read. The link then ends in one of two ways: a screen
 * runs right here through Show, or deepLink is set for whoever started the command. The pending
 * list of the client session is shared state, and a message leaves it once it was shown or turned
 * out to be unknown.
 */
#include "menu/SystemMessageCommand.h"

#include "account/signin/LoginLoaderPanel.h"
#include "clubs/CountryClubDeepLinks.h"
#include "core/config/EnvironmentConfig.h"
#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/web/WebForm.h"
#include "menu/header/HeaderCommand.h"
#include "menu/links/DeepLinkFactory.h"
#include "menu/links/Targets.h"
#include "menu/title/BackDropCommand.h"
#include "net/api/social/GetMessageRequest.h"
#include "net/api/social/MarkMessageAsReadRequest.h"
#include "net/api/tournaments/GetTournamentInfoRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "play/hud/HUDCommand.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "services/credits/EarnCreditsCommand.h"
#include "shop/catalogue/GetItemRequestCommand.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/store/browse/StoreBelow.h"
#include "shop/store/browse/TopShopCommand.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "tournaments/TournamentLogic.h"
#include "ui/OwnPanel.h"
#include "ui/links/ExternalLinkLogic.h"

using MessageType = MarkMessageAsReadRequest::MessageType;
using Targets::To;

static constexpr const char* lastShownKey = "LoginPromptShownPlayerPref";

static bool IsTooEarly() {
  // Zero means that no time is stored, so the first prompt needn't wait.
  if (!PlayerPrefsHelper::GetLong(lastShownKey)) return false;
  const TimeSpan since = DateTime::Now() - DateTime(PlayerPrefsHelper::GetLong(lastShownKey));
  // Three hours after the last prompt, a new one may appear in a development environment but must
  // still wait elsewhere.
  return EnvironmentConfig::Instance().IsDevEnvironment() ? since.TotalMinutes() < 20 : since.TotalHours() < 4;
}

bool SystemMessageCommand::HasUrgentMessage() {
  return std::ranges::any_of(ClientSession::Instance().pendingMessages, &MessageDef::isUrgent);
}
std::string SystemMessageCommand::SystemMessageToDisplay() const {
  const auto& waiting = ClientSession::Instance().pendingMessages;
  // The first urgent message goes ahead of older ones that aren't. Without one, the front of the
  // list is taken, unless just urgent ones are wanted; an empty id means nothing to show.
  const auto urgent = std::ranges::find(waiting, true, &MessageDef::isUrgent);
  if (urgent != waiting.end()) return urgent->messageId;
  return urgentMessagesOnly || waiting.empty() ? "" : waiting.front().messageId;
}

Routine SystemMessageCommand::RunInternal() {
  const std::string id = SystemMessageToDisplay();
  if (id.empty()) co_return OnSkipMessage.Raise();
  const auto request = New<GetMessageRequest>(id);
  const bool isAnswered = co_await Send(this, request, StringTable::GetString("webrequest.getSystemMessage"));
  if (!isAnswered) co_return OnSkipMessage.Raise();

  Message& message = request->response->message;
  if (message.messageId.empty()) {  // unknown to the server
    MarkMessageAsReadRequest::Send(MessageType::System, id);
    // Without this, the same unknown id would be picked again at the next run.
    std::erase_if(ClientSession::Instance().pendingMessages, [&](const auto& one) { return one.messageId == id; });
    co_return OnSkipMessage.Raise();
  }
  // ShowMessage finds the list entry and marks the message by this id, so it must equal the one in
  // the pending list.
  message.messageId = id;
  // The message remains pending and unread, so a later run can still show it.
  if (!message.isUrgent && IsTooEarly()) co_return OnSkipMessage.Raise();
  co_await ShowMessage(message);
}

// Takes a copy, so the message doesn't depend on the response that it came from.
Routine SystemMessageCommand::ShowMessage(Message message) {
  OnShowMessage.Raise();
  ErrorTrackingManager::LeaveBreadcrumb("SystemMessage - Showing Login Prompt " + message.name);
  panel = OwnPanel(this, CreateLoginLoaderPanel());
  panel->Init(message);
  const auto clicks = panel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();

  wasRead = true;
  std::erase_if(ClientSession::Instance().pendingMessages,
                [&](const auto& one) { return one.messageId == message.messageId; });
  // Urgent messages don't start the waiting time, so they don't delay the ordinary ones.
  if (!message.isUrgent) PlayerPrefsHelper::SetLong(lastShownKey, DateTime::Now().Ticks());
  MarkMessageAsReadRequest::Send(MessageType::System, message.messageId);
  panel->Destroy();
  // Raised before the link is followed, so listeners can't yet rely on deepLink.
  OnSystemMessageComplete.Raise();
  // Any other button just closes the prompt.
  if (clicked->name == "ButtonEnter") co_await Follow(message);
}
void SystemMessageCommand::OnSuspend() { SuspendChildCommands(); }
void SystemMessageCommand::OnResume() { ResumeChildCommands(); }

// ---- Links
// During a round, the HUD makes room for the screen. The wallet closes, as for any link.
Routine SystemMessageCommand::Show(Ref<BaseCommand> screen) {
  if (HeaderCommand* header = HeaderCommand::Instance()) header->CloseScreens();
  HUDCommand* const current = *HUDCommand::instance;
  // Stays null outside a round; the screen then runs without backdrop or HUD.
  const Ref<HUDCommand> hud(SessionLogic::InGame() ? current : nullptr);
  if (!hud) {
    co_await Call(screen);
    co_return;
  }
  BackDropCommand::CreateAndRun(nullptr, false);
  BackDropCommand::SetDimmed(true);
  // The backdrop must be up and dimmed before the screen opens, and goes once the screen has
  // ended.
  co_await hud->RunInFront(screen);
  BackDropCommand::DestroyInstance();
}

// Some types set deepLink, others run a screen and return when it closes. Types 0, 1 and 2 do
// nothing by intent, while an unknown type is logged.
Routine SystemMessageCommand::Follow(Message message) {
  const std::string& type = message.linkType;
  if (type == "3") {
    deepLink = Targets::Tournaments(TournamentHomeDeepLink::Category::ReadyGo);
  } else if (type == "4") {
    deepLink = To<ZazUrazDeepLink>();
  } else if (type == "5") {
    EventLogic::RewardedVideoEvent("EarnFreeCreditsClickedF", "SystemMessage");
    co_await Show(EarnCreditsCommand::Create(this));
  } else if (type == "6") {
    co_await Show(PurchaseFlowCommand::CreateForBalances(this, InAppSubPanel::Credits));
  } else if (type == "7") {
    co_await FollowPayload(message.json);
  } else if (type == "8") {
    co_await Show(PurchaseFlowCommand::CreateForBalances(this, InAppSubPanel::Coins));
  } else if (type != "0" && type != "1" && type != "2") {
    DebugUtils::LogError("there is no case set for linktype : " + type);
  }
}

// Returns the text between the marker and the end of its record.
static std::string ExtractId(const std::string& payload, const std::string& marker) {
  const std::size_t found = payload.find(marker);
  // If the marker is absent, this search starts at npos and finds nothing, so both results can be
  // tested together. In {"u":"id=42"} with the marker id= the positions are 6 and 11, and 11 - 6 -
  // 3 leaves the two characters 42.
  const std::size_t end = payload.find("\"}", found);
  if (found == payload.npos || end == payload.npos) return {};
  return payload.substr(found + marker.size(), end - found - marker.size());
}

// Opens a web address at once and returns null, or returns a link for an address inside the game.
// Null also means that the payload holds no complete URL record.
static DeepLinkPtr OpenUrl(std::string payload) {
  // Quotes and backslashes go first, so the address ends right at the brace: {"URL:abc"} becomes
  // {URL:abc}, with positions 1 and 8, and 8 - 1 - 4 leaves abc.
  std::erase_if(payload, [](char letter) { return letter == '"' || letter == '\\'; });
  const std::size_t found = payload.rfind("URL:");
  const std::size_t end = payload.find('}', found);
  if (found == payload.npos || end == payload.npos) return nullptr;
  const std::string url =
      ReplaceAll(payload.substr(found + 4, end - found - 4), "[USERNAME]", EscapeUrl(ClientSession::Instance().userId));
  if (url.find("http") == url.npos) {
    const DeepLinkPtr link = DeepLinkFactory::GetDeepLinkForURL(url);
    // An address that the factory doesn't know still yields a link, so the caller can tell it from
    // having nothing to open.
    return link ? link : To<UnknownDeepLink>();
  }
  ExternalLinkLogic::OpenUrl(url);
  return nullptr;
}

Routine SystemMessageCommand::FollowPayload(std::string payload) {
  // The order matters: an external address may itself contain one of the words tested below, and
  // must still be opened as an address.
  if (payload.find("OpenExternalURL") != payload.npos) {
    deepLink = OpenUrl(payload);
  } else if (payload.find("zazuraz") != payload.npos) {
    // If the extracted text can't be read as an id, the link leads to the store in general instead
    // of one item.
    if (Guid id; ReadText(ExtractId(payload, "i="), id)) {
      co_await ShowItem(id);
    } else {
      deepLink = To<ZazUrazDeepLink>();
    }
  } else if (payload.find("tournament") != payload.npos) {
    co_await ShowTournament(ExtractId(payload, "id="));
  }
}

Routine SystemMessageCommand::ShowItem(Guid id) {
  const auto loaded = co_await Call(GetItemRequestCommand::Create(this, id));
  // Without the item there is nothing to open, and deepLink stays as it was.
  if (!loaded->wrapper) co_return;
  ZazUrazLogic::SetSelectedItem(loaded->wrapper->item);
  ZazUrazDeepLink link;
  link.id = id;
  // Created before the new store and given back after that store has cleaned up, one frame after
  // it closes. An earlier GiveBack would be followed by the clean-up.
  const StoreBelow below;
  const auto store = TopShopCommand::Create(this, link);
  co_await Show(store);
  co_await NextFrame();  // the store cleans up when it is destroyed
  below.GiveBack();
  const bool toClubs = store->result == TopShopCommand::Result::CountryClub;
  // The store reports the way to the clubs as a result without a link, so the link is made here;
  // otherwise its own link is passed on.
  deepLink = toClubs ? To<CountryClubsDeepLink>() : store->resultLink;
}

Routine SystemMessageCommand::ShowTournament(std::string id) {
  using Home = TournamentHomeDeepLink;
  if (id.empty()) {
    deepLink = To<Home>();
    co_return;
  }
  const auto request = New<GetTournamentInfoRequest>(id, PlayerLogic::CurrentPlayer()->csUserId);
  // A failed request ends the routine without a link, unlike an unusable tournament, which leads
  // to the tournament home.
  if (!co_await Send(this, request, StringTable::GetString("GettingItem"))) co_return;
  const auto tournament = request->response->tournamentData;
  *TournamentLogic::deepLinkTournament = tournament;
  if (!tournament || !TournamentLogic::IsTournamentValidOnMobile(*tournament)) {
    deepLink = To<Home>();
    co_return;
  }
  const bool isReadyGo = tournament->tournamentMode == TournamentMode::ReadyGo;
  // Captures the flag by value, so the function doesn't refer to this routine's variables. ReadyGo
  // keeps its own calendar type, and every other mode is filed under CountryClubs.
  deepLink = To<Home>([isReadyGo](Home& link) {
    link.type = Home::Category::Tournament;
    link.eventType = isReadyGo ? EventCalendarType::ReadyGo : EventCalendarType::CountryClubs;
  });
}
