#include "engine/data/Json.h"

#include <nlohmann/json.hpp>

#include "engine/data/Conversion.h"
#include "engine/data/Text.h"

static constexpr std::size_t largest = std::size_t(64) << 20;
static constexpr int deepest = 128;

std::optional<std::vector<std::pair<std::string, std::string>>> ReadJsonObject(std::string_view text) {
  using Json = nlohmann::ordered_json;
  bool isTooDeep = false;
  const auto limit = [&](int depth, Json::parse_event_t, Json&) {
    isTooDeep |= depth > deepest;
    return !isTooDeep;
  };
  if (text.size() > largest) return std::nullopt;
  const Json object = Json::parse(text, limit, false);
  if (isTooDeep || !object.is_object()) return std::nullopt;

  std::vector<std::pair<std::string, std::string>> members;
  for (const auto& [name, value] : object.items()) {
    std::string shown;
    if (value.is_string())
      shown = value.get<std::string>();
    else if (value.is_number_float())
      shown = ToText(value.get<double>());
    else if (!value.is_null())
      shown = value.dump(-1, ' ', false, Json::error_handler_t::replace);
    members.emplace_back(name, std::move(shown));
  }
  return members;
}

std::string ToJsonString(std::string_view text, bool escapesGreater) {
  const std::string json = nlohmann::json(text).dump(-1, ' ', true, nlohmann::json::error_handler_t::replace);
  return escapesGreater ? ReplaceAll(json, ">", "\\u003e") : json;
}
