#pragma once
#include <initializer_list>
#include <string>

#include "engine/data/DateTime.h"
#include "engine/data/XmlFields.h"
#include "engine/object/Transform.h"

// Adapters for values in the game server's own text formats: f.Attribute("UtcEnd", UnixMilliseconds{utcEnd}).

template <class T>
struct UnixMilliseconds {  // since 1970-01-01; an empty text means no date
  T& value;
};
bool ReadText(std::string_view text, UnixMilliseconds<DateTime>& date);
bool ReadText(std::string_view text, UnixMilliseconds<std::optional<DateTime>>& date);

template <class T>
struct VectorText {  // "1,2.5,-3"
  T& value;
};
bool ReadText(std::string_view text, VectorText<Vector3>& vector);
bool ReadText(std::string_view text, VectorText<std::optional<Vector3>>& vector);

struct ServerFlag {  // "True", "true", "1" or their opposites, and nothing else
  bool& value;
};
bool ReadText(std::string_view text, ServerFlag& flag);

// Sets a flag for these words, and clears it for others: f.Attribute("UsePass", TrueFor(usePass, {"True", "1"})).
inline auto TrueFor(bool& flag, std::initializer_list<std::string_view> words) {
  return [&flag, words = std::vector(words)](const std::string& text) {
    flag = std::find(words.begin(), words.end(), text) != words.end();
  };
}

struct NonZero {  // a number read as a flag
  bool& value;
};
bool ReadText(std::string_view text, NonZero& flag);

template <class E>
struct NameOrNumber {
  E& value;
};
template <class E>
bool ReadText(std::string_view text, NameOrNumber<E>& target) {
  AsNumber number{target.value};
  return ReadText(text, target.value) || ReadText(text, number);
}
