#pragma once
#include "multiplayer/lobby/slots/GameModePlayerSlotCommand.h"
#include "net/events/GameEvents.h"

struct GetProfileResponse;

// Another player's slot. Its card shows the player's state, and has a button to send a friend request.
class GameModeRemoteSlotCommand : public GameModePlayerSlotCommand {
 public:
  void Reset() override;  // frees the slot

  // Events from the host's client when the game begins
  bool HasStarted() const { return startEvent && gameSetupEvent; }
  std::optional<StartEvent> startEvent;
  std::optional<GameSetupEvent> gameSetupEvent;

 protected:
  void OnRun() override;
  virtual Routine Follow();  // runs as long as the lobby
  virtual Routine HandleClick(Ref<GameObject> clicked);
  bool Take(const JoinEvent& event);  // false if the slot is already taken
  bool ShowEquipState();
  bool HasProfile() const;    // the current player's profile is loaded and shown
  Routine LoadProfile();      // one attempt, with a pause after a failure; only the first failure is shown
  Routine OfferFriendship();  // called when the card's friend button is clicked

  bool HandleQuit(const QuitEvent& event) override;
  bool HandleKickedEvent(const KickedEvent& event) override;
  bool HandlePropertyChanged(const PropertyChangedEvent& event) override;
  bool HandleStart(const StartEvent& event) override;
  bool HandleGameSetup(const GameSetupEvent& event) override;

  std::shared_ptr<GetProfileResponse> profile;

 private:
  Routine ListenToCard();

  Seconds nextTry{0};  // pause after a failed profile request
  bool hasTriedProfile = false;
};
