#pragma once
#include <string>

#include "engine/object/Object.h"
#include "play/shot/messages/ShotMessage.h"

class GameObject;
class ShotFeedbackEntry;

// Every banner that can follow a shot, in the player's language.
namespace ShotMessageLogic {
enum class Banner {
  // Where the ball is
  InTheCup,
  LostBall,
  ChipIn,
  HitThePin,
  BeautifulShot,
  OnTheGreen,
  OnTheFairway,
  OnTheFringe,
  InTheRough,
  InTheDeepRough,
  InTheSand,
  InTheBunker,
  InTheBrush,
  InTheFescue,
  WaterHazard,
  ImmoveableObstruction,
  Unplayable,
  OutOfBounds,
  // How the hole ended
  Ace,
  HoleInOne,
  DoubleEagle,
  Eagle,
  Birdie,
  Par,
  Bogey,
  DoubleBogey,
  TripleBogey,
  QuadroupleBogey,
  MaxShotsReached,
  AllShotTaken,
  // Multiplayer results
  SkinsTie,
  SkinsCarried,
  MatchPlayHalved,
};
inline constexpr Color ColorGenericNeutral = Color::FromBytes(120, 120, 120);

ShotMessage CreateShotMessage(std::string subText, std::string mainText, ShotMessage::MessageType type, Color color);
ShotMessage Create(Banner banner);

ShotMessage Putt(std::string text);
ShotMessage SkinsWon(const std::string& username, int count);
ShotMessage MatchPlayWonHole(const std::string& name);

// The standing before the last hole; empty if there is nothing to announce.
ShotMessage MatchPlayFinalHoleMessage();
ShotMessage AltShotFinalHoleMessage();
ShotMessage DefaultFinalHoleMessage();

// Creates a row under `parent` that says what the next shot can decide, once per turn. Otherwise returns null.
Ref<ShotFeedbackEntry> GetFinalShotMessage(ShotFeedbackEntry* entryTemplate, GameObject* parent);
}  // namespace ShotMessageLogic
