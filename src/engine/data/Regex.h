#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// A pattern, compiled once. Backtracking syntax over UTF-8; "." stops at line ends and "$" is the true end of the text.
// A pattern that is invalid, or takes more than a million steps, matches nothing and is logged once.
class Regex {
 public:
  enum Options { None = 0, IgnoreCase = 1, MultiLine = 2, DotMatchesAll = 4 };
  explicit Regex(std::string pattern, int options = None);

  struct Match {
    std::size_t start, end;                // in bytes
    std::vector<std::string_view> groups;  // the whole match first; groups that didn't match are empty

    std::string operator[](std::size_t group) const { return std::string(groups.at(group)); }
  };
  std::optional<Match> Find(std::string_view text, std::size_t from = 0) const;
  std::vector<Match> FindAll(std::string_view text) const;
  bool IsIn(std::string_view text) const { return Find(text).has_value(); }
  bool MatchesWhole(std::string_view text) const;

  // Replaces all matches. Replacements aren't searched again.
  std::string Replace(std::string_view text, const std::function<std::string(const Match&)>& with) const;
  std::string Remove(std::string_view text) const;

 private:
  std::optional<Match> Find(std::string_view text, std::size_t from, unsigned options) const;
  void Report(const char* problem) const;

  std::string pattern;
  std::shared_ptr<void> code;  // null: invalid
  std::shared_ptr<bool> isReported = std::make_shared<bool>(false);
};
