#pragma once
#include "multiplayer/match/MatchCommand.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"

struct Invitation;

// Sets up a game with invited players, and waits for them to accept.
class CreateInviteMpGameCommand final : public MatchCommand {
 public:
  enum class Result { Cancel, PlayGame, JoinInvitedGame };  // JoinInvitedGame: of the active invitation

  static Ref<CreateInviteMpGameCommand> Create(BaseCommand* parent, const std::vector<std::string>& invitedUserIds);

  MpGameIdentifier::HoleGroup holeGroup = MpGameIdentifier::HoleGroup::Any;
  Result result = Result::Cancel;

 private:
  Routine RunInternal() override;
  Routine PlayOwnGame();
  bool IsPlayed() const override { return result == Result::PlayGame; }
  RoutineOf<std::string> ChooseCourse();  // the course id; empty if there is none
  RoutineOf<Outcome> OpenGame(std::string courseId);
  Routine ShowCancelReason(std::string reason);
  void OnInvitation(const std::shared_ptr<Invitation>& invitation);

  std::vector<std::string> invitedUserIds;
  bool joinsOtherGame = false;
};
