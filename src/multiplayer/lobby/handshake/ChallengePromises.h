#pragma once
#include <set>

#include "net/events/StakeEvents.h"
#include "net/transport/game/RavorerGame.h"

// The event that a player waits for while the players agree on a stake.
class IGameModeChallengePromise {
 public:
  virtual ~IGameModeChallengePromise() = default;
  virtual void Fulfill(const RavorerGame& game, const BaseEvent& event) = 0;
  virtual bool IsFulfilled() const = 0;
  virtual bool IsSuccess() const = 0;
  virtual void Reset(const RavorerGame& /*game*/) {}
  virtual bool IsFulfilledForActor(const std::shared_ptr<RavorerActor>& /*actor*/) const { return IsFulfilled(); }
};

// A guest waits for the host's proposal, the host for the guests' responses.
using ChallengeProposalPromise = std::shared_ptr<IGameModeChallengePromise>;
using ChallengeResponsePromise = std::shared_ptr<IGameModeChallengePromise>;

// Without a stake there is nothing to wait for, on either side.
class GameModeNoChallengeResponsePromise final : public IGameModeChallengePromise {
 public:
  void Fulfill(const RavorerGame& /*game*/, const BaseEvent& /*event*/) override {}
  bool IsFulfilled() const override { return true; }
  bool IsSuccess() const override { return true; }
};

class GameModeMatchplayChallengeProposalPromise final : public IGameModeChallengePromise {
 public:
  int stake = 0;

  void Fulfill(const RavorerGame& game, const BaseEvent& event) override;
  bool IsFulfilled() const override { return fulfilled; }
  bool IsSuccess() const override { return success; }

 private:
  bool fulfilled = false, success = false;
};

// The response of one guest. Only valid for the players and the stake at the time of the proposal.
class GameModeMatchplayChallengeResponsePromise final : public IGameModeChallengePromise {
 public:
  const int credits;

  GameModeMatchplayChallengeResponsePromise(const RavorerGame& game, int credits);
  void Fulfill(const RavorerGame& game, const BaseEvent& event) override;
  bool IsFulfilled() const override { return fulfilled; }
  bool IsSuccess() const override { return success; }
  void Reset(const RavorerGame& game) override;

 private:
  std::vector<std::string> playersAsked;
  bool fulfilled = false, success = false;
};

class GameModeSkinChallengeProposalPromise final : public IGameModeChallengePromise {
 public:
  std::optional<WelcomeEvent> welcomeEvent;  // contains the stake

  void Fulfill(const RavorerGame& game, const BaseEvent& event) override;
  bool IsFulfilled() const override { return fulfilled; }
  bool IsSuccess() const override { return success; }

 private:
  bool fulfilled = false, success = false;
};

// Every guest must accept the same amount. A different amount ends the challenge for all.
class GameModeSkinsChallengeResponsePromise final : public IGameModeChallengePromise {
 public:
  const int skinValuePerHole, creditsNeededToPlay;

  GameModeSkinsChallengeResponsePromise(int skinValuePerHole, int creditsNeededToPlay)
      : skinValuePerHole(skinValuePerHole), creditsNeededToPlay(creditsNeededToPlay) {}
  void Fulfill(const RavorerGame& game, const BaseEvent& event) override;
  bool IsFulfilled() const override { return error; }
  bool IsSuccess() const override { return !error; }
  void Reset(const RavorerGame& game) override;
  bool IsFulfilledForActor(const std::shared_ptr<RavorerActor>& actor) const override { return accepted.count(actor); }

 private:
  std::set<std::shared_ptr<RavorerActor>> accepted;
  bool error = false;
};
