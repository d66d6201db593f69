#pragma once
#include "ui/TemplateValues.h"

// The positions that the parts of a switch or a drawer can take, and the moves between them: <values positions="Left
// Right 80"/>. Up and Down move along y. Missing return moves are added automatically. Nothing in the game uses it yet.
class TweenPositionToLocation final : public TemplateParts {
 public:
  NESTED_ENUM(Location, Left, Right, Up, Down, None)
  struct Position {
    Location curLocation = Location::None, toLocation = Location::None;
    float toPosition = 0;  // units to the right, or up
  };
  struct Positions : std::vector<Position> {};
  Value<Positions> positions{this, "positions", {}};

  Location StartLocation() const;
  Vector2 PlaceOf(Location location) const;  // relative to the start
  Location Nearest(const Vector2& place) const;

  // A click moves the object from `location` to the next one, a drag to `location` itself. Returns the new location.
  enum class TweenType { Click, Drag };
  Location Begin(GameObject* object, TweenType type, Location location) const;

 private:
  void Created() override;
  void Init();

  std::map<Location, Vector2> places;
  Value<float> clickTweenDuration{this, "clickTweenDuration", 0.2F};
  Value<float> dragTweenDuration{this, "dragTweenDuration", 0.2F};
};
bool ReadTemplateValue(const std::string& text, TweenPositionToLocation::Positions& into);
