/*
 * Unpacks actor records that arrive as a single attribute with values in a fixed order, and
 * converts player states to and from words. PackedValues splits the text, checks the number of
 * pieces and hands them out one by one, so the order of the Read calls is the format. A wrong
 * count or an unreadable value throws, while an unknown state word becomes None.
 */
#include "net/records/ActorData.h"

#include "engine/data/Text.h"
#include "net/records/WireForms.h"

// The words that stand for player states in shared properties.
template <class E>
using Words = std::initializer_list<std::pair<E, std::string_view>>;
// The comparison is exact, including case: "done" is found among the equip words, "Done" is not
// and gives None.
template <class E>
static E Decode(Words<E> words, std::string_view text) {
  for (const auto& [state, word] : words) {
    if (word == text) return state;
  }
  return E::None;
}
// A state without a word, such as None, gives the fallback text, which must not be null.
template <class E>
static std::string Encode(Words<E> words, E state, const char* otherwise) {
  for (const auto& [known, word] : words) {
    if (known == state) return std::string(word);
  }
  return otherwise;
}

static constexpr Words<MpPlayerEquipState> equipWords = {{MpPlayerEquipState::SettingUp, "settingUp"},
                                                         {MpPlayerEquipState::Started, "started"},
                                                         {MpPlayerEquipState::Done, "done"},
                                                         {MpPlayerEquipState::ReadyToPlay, "readyToPlay"}};
// The leading :: reaches the template above; without it the name would find this member function.
MpPlayerEquipState MpPlayerEquipStateHelper::Decode(std::string_view text) { return ::Decode(equipWords, text); }
std::string MpPlayerEquipStateHelper::Encode(MpPlayerEquipState state) { return ::Encode(equipWords, state, ""); }

static constexpr Words<MpPlayerChatState> chatWords = {{MpPlayerChatState::Present, "Present"},
                                                       {MpPlayerChatState::Exited, "Exited"}};
MpPlayerChatState MpPlayerChatStateHelper::Decode(std::string_view text) { return ::Decode(chatWords, text); }
// "None" is not in the table, yet it decodes to None again because unknown words do.
std::string MpPlayerChatStateHelper::Encode(MpPlayerChatState state) { return ::Encode(chatWords, state, "None"); }

// Reads the values of a text one after the other.
class PackedValues {
 public:
  PackedValues(const std::string& text, const char* separator, std::size_t count, const char* message)
      : pieces(Split(text, separator)) {
    // Makes the later access by index valid, provided that no more values are read than were
    // counted.
    if (pieces.size() != count) throw XmlParseException(message);
  }
  template <class T>
  void Read(T&& value) {
    if (!ReadText(pieces[next], value)) throw XmlParseException("unable to parse xml", "packed value " + pieces[next]);
    ++next;
  }
  // An empty piece leaves the value unchanged but still counts as read; otherwise all later values
  // would shift by one.
  template <class T>
  void ReadIfSet(T&& value) {
    if (pieces[next].empty()) {
      ++next;
    } else {
      Read(value);
    }
  }

 private:
  const std::vector<std::string> pieces;
  std::size_t next = 0;
};

void ActorData::Fields(XmlFields& f) {
  f.Attribute("attValue", [this](const std::string& text) {
    PackedValues values(text, separator, 10, "Wrong number of fields in actor values.");
    values.Read(userId);
    values.Read(username);
    values.Read(statusFlags);
    values.ReadIfSet(averageScore);
    values.ReadIfSet(experience);
    values.ReadIfSet(NameOrNumber{tier});
    values.ReadIfSet(country);
    values.ReadIfSet(NonZero{hallOfFame});
    values.ReadIfSet(badges);
    values.ReadIfSet(userConditions);
    // Makes room for four lower bits: a received 5 is stored as 80.
    userConditions <<= 4;  // the server's lowest bit is IsVisible
  });
}

void RavorerActorData::Fields(XmlFields& f) {
  f.Attribute("attValue", [this](const std::string& text) {
    PackedValues values(text, " ", 7, "Wrong number of fields in att values.");
    // Flag and state have no direct form in the text, so they are read into helpers first. "7 u1
    // Ann 2 1 5 done" gives actor 7, invited, revision 5 and the state Done.
    std::int32_t invited = 0;
    std::string equipState;
    values.Read(actorNum);
    values.Read(userId);
    values.Read(username);
    values.Read(AsNumber{state});
    values.Read(invited);
    values.Read(revision);
    values.Read(equipState);
    isInvited = invited == 1;
    equipping = MpPlayerEquipStateHelper::Decode(equipState);
  });
}
