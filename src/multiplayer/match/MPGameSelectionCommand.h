#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"

class MPVersusPanel;
struct NavHandle;

// Asks on the versus screen how many holes to play.
class MPGameSelectionCommand final : public TypedBaseCommand<MPGameSelectionCommand> {
 public:
  enum class GameType { QuickPlay, FriendPlay, SwingDeviceQuickPlay, SwingDeviceFriendPlay };
  enum class Result { Success, NoSelection };

  static Ref<MPGameSelectionCommand> Create(BaseCommand* parent, GameType gameType);

  Ref<MPVersusPanel> versusPanel;  // the caller's; if null, a new panel is created

  Result result = Result::NoSelection;
  MpGameIdentifier::HoleGroup holeGroup = MpGameIdentifier::HoleGroup::Any;

 private:
  Routine RunInternal() override;
  void Destroyed() override;

  GameType gameType = GameType::QuickPlay;
  std::shared_ptr<NavHandle> navHandle;
  bool hasGoneBack = false;
};
