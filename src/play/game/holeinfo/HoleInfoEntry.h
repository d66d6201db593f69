#pragma once
#include "engine/data/Enumeration.h"
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

struct GameSession;

// A hole's number, par and handicap. Each kind of game has a row of its own.
class HoleInfoEntry : public TemplateParts {
 public:
  NESTED_ENUM(Type, Invalid, Default, Shootouts, VelmoraGame)

  // Shows the row only if it has the type `current`, and returns whether it has.
  virtual bool Init(Type current, int holeNumber, int holePar, int holeHandicap, const GameSession& game);

 private:
  Part<Label> holeNumberLabel{this, "holeNumberLabel"};
  Part<Label> holeParLabel{this, "holeParLabel", Optional};
  Part<Label> holeHandicapLabel{this, "holeHandicapLabel", Optional};
  Value<std::string> type{this, "type", "Invalid"};  // the name of a `Type`
};
