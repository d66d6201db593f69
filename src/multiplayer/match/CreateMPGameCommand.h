#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/terms/SwingDeviceType.h"
#include "multiplayer/match/CreateMPGameDeepLink.h"
#include "multiplayer/match/MPGameSelectionCommand.h"

class MPVersusPanel;

// Starts a match from the menus: with a friend, for coins, or against another player with the same swing device.
class CreateMPGameCommand final : public TypedBaseCommand<CreateMPGameCommand> {
 public:
  enum class Result { NoGame, PlayGame, JoinInvitedGame, Zazuraz, CountryClub, Shootout };

  // `link` can also lead to a coin room.
  static Ref<CreateMPGameCommand> Create(BaseCommand* parent, const DeepLinkPtr& link);

  Result result = Result::NoGame;
  CreateMPGameDeepLink::ExitLink exitLink = CreateMPGameDeepLink::ExitLink::Home;
  Ref<MPVersusPanel> versusPanel;  // stays up until the game has loaded

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  void ShowHeader();
  void Leave(Result with);

  using HoleGroup = MpGameIdentifier::HoleGroup;
  RoutineOf<bool> HasUsableClubs();
  RoutineOf<std::optional<HoleGroup>> ChooseHoles(MPGameSelectionCommand::GameType gameType);
  RoutineOf<std::vector<std::string>> ChooseFriends();  // user ids; empty if the player went back

  // Each returns whether this command is finished.
  RoutineOf<bool> PlayWithFriend();
  RoutineOf<bool> PlayWithDevice();
  RoutineOf<bool> PlayForCoins();

  DeepLinkPtr deepLink;  // to a coin room, or null
  bool playFriends = false;
  SwingDeviceType swingDeviceType = SwingDeviceType::None;
  bool hasPressedInvite = false;
};
