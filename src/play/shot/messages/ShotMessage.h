#pragma once
#include <string>

#include "engine/draw/Color.h"

// A banner after a shot. If `mainMessage` is empty, nothing is shown.
struct ShotMessage {
  enum class MessageType { Neutral, Bad, Good, SpecialGood };  // chooses the look
  enum class Celebration { None, HoleInOne, Ace, DoubleEagle, Eagle, Birdie };

  std::string subMessage, mainMessage;  // the small line and the large one
  MessageType messageType = MessageType::Neutral;
  Color messageColor;
  Celebration celebration = Celebration::None;

  bool IsEmptyMessage() const { return mainMessage.empty(); }
  bool operator==(const ShotMessage&) const = default;
};
