/*
 * Writes and reads the lines of the saved world's file. SavedCall wraps parts with their checksum;
 * ReadCalls cuts the file after each end tag, keeps the calls that IsReadable accepts, and notes
 * whether anything else was found between them.
 */
#include "world/SavedCalls.h"

#include <algorithm>
#include <array>
#include <cstdio>
#include <pugixml.hpp>
#include <zlib.h>

namespace localserver {

namespace {

constexpr std::string_view kEnd = "</call>\n";                 // unique, because texts contain no "<"
constexpr std::string_view kShared = "<part key=\"world/\">";  // the last part when the whole file is rewritten

std::string BeginOf(std::string_view parts) {
  const auto sum = crc32(0, reinterpret_cast<const Bytef*>(parts.data()), static_cast<uInt>(parts.size()));
  std::array<char, 32> begin;
  std::snprintf(begin.data(), begin.size(), "<call sum=\"%08lx\">", sum);
  return begin.data();
}

bool IsReadable(std::string_view call) {
  const auto begin = call.substr(0, call.find('>') + 1);
  const auto parts = call.substr(begin.size(), call.size() - begin.size() - kEnd.size());
  if (begin != "<call>" && begin != BeginOf(parts)) return false;
  return bool(pugi::xml_document().load_buffer(call.data(), call.size()));  // the checksum doesn't prove valid XML
}

}  // namespace

std::string SavedCall(const std::string& parts) { return BeginOf(parts) + parts + std::string(kEnd); }

SavedCalls ReadCalls(std::string_view file) {
  SavedCalls calls;
  for (std::size_t at = 0, end; (end = file.find(kEnd, at)) != file.npos; at = end) {
    end += kEnd.size();
    const auto piece = file.substr(at, end - at);
    // The last "<call" in the piece counts: in "<call>a<call>b</call>" the first call has lost its
    // end, and the second is still kept.
    const auto begin = std::min(piece.rfind("<call"), piece.size());  // skips a call whose end is damaged
    const bool isReadable = begin < piece.size() && IsReadable(piece.substr(begin));
    if (isReadable) calls.text += piece.substr(begin);
    // Before a call there may be nothing but the first line at the file's start. Text after the
    // last end tag isn't looked at, so a call cut off there leaves isWhole true.
    calls.isWhole &= isReadable && piece.substr(0, begin) == (at ? "" : kFirstLine);
  }
  // A file without this part, such as an empty one, doesn't count as whole.
  calls.isWhole &= calls.text.find(kShared) != calls.text.npos;
  return calls;
}

}  // namespace localserver
