#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// Returns the members of a JSON object in order, with each value as text: null is empty, objects and lists stay as
// written. Returns nullopt if the text isn't a JSON object.
std::optional<std::vector<std::pair<std::string, std::string>>> ReadJsonObject(std::string_view text);

// Adds quotes and escapes everything but plain ASCII. Set `escapesGreater` if the result goes into a CDATA section of
// XML, so that it can't end the section.
std::string ToJsonString(std::string_view text, bool escapesGreater = false);
