#pragma once
#include "multiplayer/lobby/slots/GameModePlayerSlotCommand.h"
#include "net/events/GameEvents.h"

struct GetProfileResponse;

// Another player's place. It shows who is there and how far they have got, and offers to be friends.
class GameModeRemoteSlotCommand : public GameModePlayerSlotCommand {
 public:
  void Reset() override;  // The place is free again.

  // What the host's client tells when it begins the game.
  bool HasStarted() const { return startEvent && gameSetupEvent; }
  std::optional<StartEvent> startEvent;
  std::optional<GameSetupEvent> gameSetupEvent;

 protected:
  void OnRun() override;
  virtual Routine Follow();  // for as long as the lobby lasts
  virtual Routine HandleClick(Ref<GameObject> clicked);
  bool Take(const JoinEvent& event);  // whoever joined; false for a place that is taken
  bool ShowEquipState();
  bool HasProfile() const;    // It belongs to the player who is there, and the card shows it.
  Routine LoadProfile();      // once; the player hears of the first failure, and others are tried after a while
  Routine OfferFriendship();  // at a click on the card's button

  bool HandleQuit(const QuitEvent& event) override;
  bool HandleKickedEvent(const KickedEvent& event) override;
  bool HandlePropertyChanged(const PropertyChangedEvent& event) override;
  bool HandleStart(const StartEvent& event) override;
  bool HandleGameSetup(const GameSetupEvent& event) override;

  std::shared_ptr<GetProfileResponse> profile;

 private:
  Routine ListenToCard();

  Seconds nextTry{0};  // of a profile that couldn't be loaded
  bool hasTriedProfile = false;
};
