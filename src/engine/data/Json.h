#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// The members of a JSON object in their order, each value as text: numbers in decimal, true and false as words, null
// as nothing, objects and lists as they were written. Absent when the text is no JSON object.
std::optional<std::vector<std::pair<std::string, std::string>>> ReadJsonObject(std::string_view text);

// In quotes, with everything but plain ASCII escaped. Where the result goes into a character section of XML, ">" is
// escaped too, so that it cannot end there.
std::string ToJsonString(std::string_view text, bool escapesGreater = false);
