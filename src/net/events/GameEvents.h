/*
 * Declares the events of a running match, from setup and shots to timeouts, concessions and draw
 * requests. Events built on BaseDataEvent keep their content in a separate record, and the others
 * hold it in members that their Fields override fills. Those that also derive from
 * GameSessionUpdateData bring the new state of the session along with the news itself. Handlers
 * tell the events apart by class, for which ReactTo can be used, so even an event without members
 * needs a type of its own.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/events/BaseEvent.h"
#include "net/events/GameEnums.h"
#include "net/records/GameUpdates.h"
#include "net/records/ResumeGameData.h"

class XmlWriter;

// Adds nothing to the template; the separate type is what lets a handler pick this event.
struct GameSetupEvent : BaseDataEvent<GameSetupData> {};

struct MultiplayerResumeEvent : BaseDataEvent<ResumeGameData> {};

struct ShotHitBallEvent : BaseDataEvent<RemoteHitBallData> {};

struct HoleConcededEvent : BaseDataEvent<HoleConcededData> {};

struct PuttConcededEvent : BaseDataEvent<PuttConcededData> {};

struct ShotGimmeEvent : BaseDataEvent<GimmeData> {
  std::string ToBreadcrumb() const override;
};

// A player has loaded the shot.
struct ShotLoadCompleteEvent : BaseEvent {
  std::int32_t actorNumber = 0;
  std::string userId;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// Has no values of its own: the arrival of the event is the message.
struct ShotStartEvent : BaseEvent {};

struct FirstTurnEvent : BaseEvent {
  std::int32_t actorNum = 0;
  std::string gameId, userId;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// These players took too long to load the shot.
struct ShotLoadTimeoutEvent : BaseEvent, GameSessionUpdateData {
  // Read from a different attribute than userIds, and nothing here compares the two lengths. Check
  // the size before using an index from one list in the other.
  std::vector<std::int32_t> actorNums;
  std::vector<std::string> userIds;

  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// A player took too long over a shot.
struct ShotTimeoutEvent : BaseEvent, GameSessionUpdateData {
  std::string userId;
  std::int32_t penaltyShot = 0;     // strokes; 0: a warning
  std::int32_t remainingTries = 0;  // 0: disqualified
  std::int32_t distanceToPin = 0;   // in hundredths of a foot
  std::string lastCompletedShotFinishSurface;

  // Converts for display and calculation: a received 1234 is about 12.34 feet.
  float DistanceToPinFeet() const { return float(distanceToPin) * 0.01f; }
  // Returns nullptr if the player is not in the list. The result points into this event, so it
  // must not be kept longer than the event.
  const HoleScore* FindHoleScoreByUserId(const std::string& id) const;
  const TotalScore* FindTotalScoreByUserId(const std::string& id) const;
  void Fields(XmlFields& f) override;
};

// Inherits the penalty, the remaining tries and the score lookups, and adds only the number of the
// actor.
struct HitBallTimeoutEvent : ShotTimeoutEvent {
  std::int32_t actorNum = 0;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct PlayerOutOfGameEvent : BaseEvent, GameSessionUpdateData {
  std::int32_t actorNum = 0;
  std::string userId;
  // Holds Regular until Fields has read the reason, which arrives as a number.
  GameResultReason resultReason = GameResultReason::Regular;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct PickUpBallEvent : BaseEvent, GameSessionUpdateData {
  std::string userId;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct ResumableGameEvent : BaseEvent {
  GameMode gameMode = GameMode::Ranked;
  std::string gameStateId, name;
  std::int32_t type = 0;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// A player asks to end the game without a winner.
struct DropRequestEvent : BaseEvent {
  std::string userId, dropId, responderUserId;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct DropResponseEvent : BaseEvent {
  std::string gameId;
  // Starts as false, so a response counts as accepted only once the message has said so.
  bool isAccepted = false;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct GameStateTransitEvent : BaseEvent {
  Guid stateId;
  std::string stateTypeString;

  // Looks the text up on each call. A word that matches no enum name gives Other, so callers need
  // a branch for it.
  GameStateType StateType() const {
    return FindEnumIgnoringCase<GameStateType>(stateTypeString).value_or(GameStateType::Other);
  }
  void Fields(XmlFields& f) override;
};

// Another player's position, aim and club before the shot.
struct BroadcastShotSetupEvent : BaseEvent {
  // A plain record, not an event: it is nested in the message as XML, and a client also creates it
  // to announce its own shot. That is why it can be written as well as read.
  struct Parameters {
    static constexpr const char* XmlName = "params";

    std::string playerName, clubId;
    Vector3 startPos{}, aimPos{};
    SwingType swingType = SwingType::Chip;
    float stance = 0, drawFade = 0;
    bool flagstick = false, swingMeter = false;

    void Fields(XmlFields& f);
    void Write(XmlWriter& w) const;
    std::string ToText() const;  // as sent to the other clients
  };

  Parameters parameters;

  void Fields(XmlFields& f) override;
};
