#pragma once
#include <deque>
#include <map>

#include "clubs/CountryClubMemberData.h"
#include "core/commands/TypedBaseCommand.h"
#include "engine/data/TimeSpan.h"

class ClubChatLines;
class RavorerRequest;
class ScreenKeyboard;
struct ClubMessage;

// Runs the chat of the player's own club on any screen that has ClubChatLines, until that screen ends it.
class ClubChat final : public TypedBaseCommand<ClubChat> {
 public:
  static Ref<ClubChat> Create(BaseCommand* screen, ClubChatLines* lines, const std::string& clubName,
                              std::vector<CountryClubMemberData> members);

  Event<void(bool isOn)> onSwitch;  // also raised at the start
  Event<void(const std::vector<ClubMessage>&)> onNewMessages;

 private:
  Routine RunInternal() override;
  void Destroyed() override;
  void SetChat(bool isOn);
  void ToggleChat();
  bool CanAsk() const;
  Routine GetMessages();
  Routine PostMessage(std::string message);
  bool IsInFront() const;
  void OpenKeyboard();
  Routine TakeLines();

  Weak<ClubChatLines> lines;
  std::string clubName;
  std::vector<CountryClubMemberData> members;
  std::deque<std::string> messageQueue;                       // typed, and not sent yet
  std::map<std::string, Ref<RavorerRequest>> failedRequests;  // by text; the server may have received them anyway
  std::optional<DateTime> askFrom;                            // server time; nullopt: ask for all messages
  Ref<ScreenKeyboard> keyboard;                               // null unless the player is typing
};
