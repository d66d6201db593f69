#pragma once
#include <string>

class Label;
class TextInput;

// Where officers write to their members, or to those who may become some.
namespace ClubMessageField {
inline constexpr int longest = 200;  // in characters
void Init(TextInput& input, Label& charMaxLabel, const std::string& message, const char* placeholderKey);
}  // namespace ClubMessageField
