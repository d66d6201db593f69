#include <benchmark/benchmark.h>
#include <charconv>
#include <malloc.h>
#include <pugixml.hpp>

#include "bench/Timing.h"
#include "engine/data/PackedXml.h"
#include "engine/data/XmlFields.h"

namespace {
struct Club {
  std::string id, name;
  std::int32_t level = 0;
  float distance = 0;
  bool isRental = false;
  void Fields(XmlFields& f) {
    f.Attribute("id", id);
    f.Attribute("name", name);
    f.Attribute("level", level);
    f.Attribute("distance", distance);
    f.Attribute("rental", isRental);
  }
};
struct Set {
  std::string brand;
  std::vector<Club> clubs;
  void Fields(XmlFields& f) {
    f.Element("brand", brand);
    f.List("clubs", "club", clubs);
  }
};
struct Equipment {
  std::vector<Set> sets;
  void Fields(XmlFields& f) { f.List(nullptr, "set", sets); }
};

// 40,000 elements in about 1.5 MB, laid out as the media server's definition files are.
std::string DefinitionFile() {
  std::string xml = "<equipment>\n";
  for (int set = 0, club = 0; set < 2857; ++set) {
    xml += "\t<set>\n\t\t<brand>Zuzu</brand><clubs>\n";
    for (int i = 0; i < 11; ++i, ++club) {
      xml += "<club id=\"c" + std::to_string(club) + "\" level=\"" + std::to_string(club % 40) +
             "\" distance=\"21.5\"/>\n";
    }
    xml += "</clubs></set>\n";
  }
  return xml + "</equipment>";
}

// A definition file is read once, so each turn starts without the memory of the one before.
template <class F>
void TimeAnew(double& fastest, const F& work) {
  malloc_trim(0);
  Time(fastest, work);
}
}  // namespace

// At most 2.5 times the bare parse; the packed form faster than the text.
static void ReadDefinitionFile(benchmark::State& state) {
  const std::string xml = DefinitionFile(), packed = PackXml(xml);
  double bare = 0, text = 0, binary = 0;
  for (auto _ : state) {
    TimeAnew(bare, [&] {
      std::string copy = xml;
      pugi::xml_document document;
      benchmark::DoNotOptimize(document.load_buffer_inplace(copy.data(), copy.size()));
    });
    TimeAnew(text, [&] { benchmark::DoNotOptimize(ParseXml<Equipment>(xml)); });
    TimeAnew(binary, [&] { benchmark::DoNotOptimize(ParseXml<Equipment>(packed)); });
  }
  state.counters["bareParseMs"] = bare * 1000;
  state.counters["textTimesBare"] = text / bare;
  state.counters["packedTimesText"] = binary / text;
}
BENCHMARK(ReadDefinitionFile);

// A plain text takes at most 3 times std::to_chars.
template <class T>
static void FormatNumber(benchmark::State& state) {
  std::vector<T> numbers;
  for (int i = 0; i < 10'000; ++i) numbers.push_back(T(i * 7919 % 100'000) / T(std::is_integral_v<T> ? 1 : 64));
  double bare = 0, text = 0, grouped = 0;
  for (auto _ : state) {
    Time(bare, [&] {
      char digits[32];
      for (const T number : numbers) benchmark::DoNotOptimize(std::to_chars(digits, std::end(digits), number));
    });
    Time(text, [&] {
      for (const T number : numbers) benchmark::DoNotOptimize(ToText(number));
    });
    Time(grouped, [&] {
      for (const T number : numbers) benchmark::DoNotOptimize(ToText(number, "N1"));
    });
  }
  state.counters["bareNs"] = bare * 1e5;
  state.counters["textTimesBare"] = text / bare;
  state.counters["groupedTimesBare"] = grouped / bare;
}
BENCHMARK(FormatNumber<std::int32_t>);
BENCHMARK(FormatNumber<float>);
BENCHMARK(FormatNumber<double>);
