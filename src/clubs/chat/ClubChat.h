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

// The chat of the player's own club, on whichever screen has room for its lines. It runs until that screen ends it.
class ClubChat final : public TypedBaseCommand<ClubChat> {
 public:
  static Ref<ClubChat> Create(BaseCommand* screen, ClubChatLines* lines, const std::string& clubName,
                              std::vector<CountryClubMemberData> members);

  Event<void(bool isOn)> onSwitch;  // also when it begins
  Event<void(const std::vector<ClubMessage>&)> onNewMessages;

 private:
  Routine RunInternal() override;
  void Destroyed() override;
  void SetChat(bool isOn);
  void ToggleChat();
  bool CanAsk() const;
  Routine GetMessages();
  Routine PostMessage(std::string message);
  void OpenKeyboard();
  Routine TakeLines();

  Weak<ClubChatLines> lines;
  std::string clubName;
  std::vector<CountryClubMemberData> members;
  std::deque<std::string> messageQueue;                       // typed, and not sent yet
  std::map<std::string, Ref<RavorerRequest>> failedRequests;  // by their lines, which the server may have all the same
  std::optional<DateTime> askFrom;                            // by the server's clock; nothing: all that it keeps
  Ref<ScreenKeyboard> keyboard;                               // while the player types
};
