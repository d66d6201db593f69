#include "clubs/chat/ClubChat.h"

#include "clubs/CCLogic.h"
#include "clubs/ClubLoading.h"
#include "clubs/chat/ClubChatLines.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Utf8.h"
#include "engine/device/ScreenKeyboard.h"
#include "engine/ui/Widget.h"
#include "menu/header/HeaderCommand.h"
#include "net/api/clubs/PostCountryClubMessageRequest.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerRules.h"
#include "state/player/PlayerWide.h"

// Messages that couldn't be sent or were left unfinished. The keyboard offers them to the player again, one by one.
static PlayerWide<std::deque<std::string>> unsentLines;
static void KeepUnsent(const std::string& line) {
  if (!line.empty()) unsentLines->push_front(line);
}
static std::string NextUnsentLine() {
  if (unsentLines->empty()) return {};
  const std::string line = unsentLines->front();
  unsentLines->pop_front();
  return line;
}

static constexpr double PollingBufferTimeSeconds = 5;  // messages can reach the server's list late

Ref<ClubChat> ClubChat::Create(BaseCommand* screen, ClubChatLines* lines, const std::string& clubName,
                               std::vector<CountryClubMemberData> members) {
  const auto chat = TypedBaseCommand::Create(screen);
  chat->lines = lines;
  chat->clubName = clubName;
  chat->members = std::move(members);
  return chat;
}

// Requests go out one at a time: first the typed messages, then the request for new ones.
Routine ClubChat::RunInternal() {
  lines->toggleChatButton->onClick.Add(this, [this](GameObject*) { ToggleChat(); });
  lines->messageButton->onClick.Add(this, [this](GameObject*) { OpenKeyboard(); });
  SetChat(OptionsLogic::Options().countryClubChatEnabled.Get());
  const double period = MobileConfigRepository::Vars().settings.clubMessagePolling;
  for (;;) {
    while (!messageQueue.empty()) {
      const std::string message = messageQueue.front();
      messageQueue.pop_front();
      co_await PostMessage(message);
    }
    if (CanAsk()) co_await GetMessages();
    const double due = Clock::RealTime() + period;
    co_await Until([=, this] { return !messageQueue.empty() || (period >= 0 && Clock::RealTime() >= due); });
  }
}

void ClubChat::Destroyed() {
  unsentLines->insert(unsentLines->begin(), messageQueue.begin(), messageQueue.end());
  if (!keyboard) return;
  KeepUnsent(keyboard->Text());
  keyboard->Close();
}

// ---- On and off
void ClubChat::SetChat(bool isOn) {
  OptionsLogic::Options().countryClubChatEnabled.Set(isOn);
  if (isOn) {
    lines->AddChatEnabledMessage();
  } else {
    lines->AddChatDisabledMessage();
  }
  onSwitch.Raise(isOn);
}
// Messages from the time when the chat was off don't appear later.
void ClubChat::ToggleChat() {
  SetChat(!OptionsLogic::Options().countryClubChatEnabled.Get());
  askFrom = PlayerLogic::ServerNow();
}

// Other tabs, screens and the header's wallet can be in front while the chat keeps running. A dialog doesn't count: it
// must not interrupt typing, unless it says that the player is no longer a member.
bool ClubChat::IsInFront() const {
  const HeaderCommand* header = HeaderCommand::Instance();
  const bool isShown = lines && lines->IsActiveAndEnabled() && lines->gameObject->Find<Widget>()->AlphaOnScreen() > 0;
  return isShown && CCLogic::IsInClub() && !(header && header->HasScreen());
}

// ---- Reading
bool ClubChat::CanAsk() const { return OptionsLogic::Options().countryClubChatEnabled.Get() && CCLogic::IsInClub(); }

Routine ClubChat::GetMessages() {
  const DateTime now = PlayerLogic::ServerNow();
  const auto request = New<GetCountryClubMessagesRequest>();
  if (askFrom) request->timeStampInTicks = (*askFrom - TimeSpan::FromSeconds(PollingBufferTimeSeconds)).Ticks();
  const SendOptions quietly{.showProgress = false, .showFailureMessage = false, .allowCancel = CancelFlags::Never};
  if (!co_await Send(this, request, quietly) || !CanAsk()) co_return;  // The next request covers the same period again.
  askFrom = std::max(askFrom.value_or(now), now);
  const auto added = lines->AddMessages(request->response->countryClubChatMessages, members);
  if (!added.empty()) onNewMessages.Raise(added);
}

// ---- Writing
static void LogClubChat(const char* event, const std::string& clubName, EventLogic::Value value = {}) {
  EventLogic::LogEvent(event, "CountryClub", "CountryClubChat", "CountryClubChatTab", value,
                       {{"PlayerCountryClub", clubName}});
}

// On failure the player gets the text back. Sending it again repeats the same request, so it isn't posted twice.
Routine ClubChat::PostMessage(std::string message) {
  Ref<RavorerRequest>& failed = failedRequests[message];
  const Ref<RavorerRequest> request =
      failed ? failed : Ref<RavorerRequest>(New<PostCountryClubMessageRequest>(message));
  failed = request;
  const SendOptions options{.showProgress = false, .allowCancel = CancelFlags::AfterError};
  if (co_await ClubLoading::SendAsMember(Ref<BaseCommand>(this), request, options)) {
    failedRequests.clear();
    LogClubChat("CountryClubSentMessage", clubName, std::ssize(FromUtf8(message)));
    co_return;
  }
  if (!CCLogic::IsInClub()) co_return;
  unsentLines->push_back(message);
  if (!keyboard) {
    if (IsInFront()) StartRoutine(TakeLines());  // elsewhere the player may be typing something else
  } else if (keyboard->IsActive()) {
    // The press on the error dialog has interrupted typing.
    keyboard->Text().empty() ? keyboard->SetText(NextUnsentLine()) : keyboard->GoOn();
  }
}

void ClubChat::OpenKeyboard() {
  if (keyboard) return;
  LogClubChat("CountryClubChatView", clubName);
  StartRoutine(TakeLines());
}

// Reopens the keyboard after each message until the player closes it, submits nothing or leaves the chat. It offers
// unsent texts again: the first at once, the next ones after a pause in which the player types nothing.
Routine ClubChat::TakeLines() {
  std::string text = NextUnsentLine();
  for (bool isTyping = true; isTyping;) {
    keyboard = ScreenKeyboard::Open({.text = std::exchange(text, {}),
                                     .placeholder = ZuzuStrings::TypeMessageHere(),
                                     .limit = MobileConfigRepository::Vars().settings.clubMessageCharacterLimit});
    co_await Until([this, typedAt = Clock::UnscaledTime()]() mutable {
      constexpr double pause = 2;
      if (!IsInFront()) keyboard->Close();
      if (!keyboard->IsActive()) return true;
      if (!keyboard->Text().empty()) typedAt = Clock::UnscaledTime();
      const bool isDue = Clock::UnscaledTime() - typedAt >= pause && !unsentLines->empty();
      if (isDue) keyboard->SetText(NextUnsentLine());
      return false;
    });
    isTyping = keyboard->IsDone() && !keyboard->Text().empty();
    if (isTyping) {
      messageQueue.push_back(keyboard->Text());
    } else {
      KeepUnsent(keyboard->Text());
    }
  }
  keyboard = nullptr;
}
