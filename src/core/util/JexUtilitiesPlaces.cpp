/*
 * Shortens the names of US states to their postal codes and widens two-letter country codes to
 * three letters. Both lookups use tables built into the code and ignore case by raising the input
 * to upper case first. An unknown input is no error: each function hands back a text that the
 * caller can still use.
 */
#include <algorithm>
#include <map>
#include <string_view>

#include "core/util/JexUtilities.h"
#include "engine/data/Text.h"

namespace JexUtilities {
std::string ConvertFullStatename(const std::string& name) {
  // Keys must be in upper case, or the lookup below can't find them. "WASHINGTON" alone is the
  // state, while the capital district has five spellings of its own. The map is built on the first
  // call and kept.
  static const std::map<std::string, const char*, std::less<>> codes = {
      {"ALABAMA", "AL"},
      {"ALASKA", "AK"},
      {"ARIZONA", "AZ"},
      {"ARKANSAS", "AR"},
      {"CALIFORNIA", "CA"},
      {"COLORADO", "CO"},
      {"CONNECTICUT", "CT"},
      {"DELAWARE", "DE"},
      {"FLORIDA", "FL"},
      {"GEORGIA", "GA"},
      {"HAWAII", "HI"},
      {"IDAHO", "ID"},
      {"ILLINOIS", "IL"},
      {"INDIANA", "IN"},
      {"IOWA", "IA"},
      {"KANSAS", "KS"},
      {"KENTUCKY", "KY"},
      {"LOUISIANA", "LA"},
      {"MAINE", "ME"},
      {"MARYLAND", "MD"},
      {"MASSACHUSETTS", "MA"},
      {"MICHIGAN", "MI"},
      {"MINNESOTA", "MN"},
      {"MISSISSIPPI", "MS"},
      {"MISSOURI", "MO"},
      {"MONTANA", "MT"},
      {"NEBRASKA", "NE"},
      {"NEVADA", "NV"},
      {"NEW HAMPSHIRE", "NH"},
      {"NEW JERSEY", "NJ"},
      {"NEW MEXICO", "NM"},
      {"NEW YORK", "NY"},
      {"NORTH CAROLINA", "NC"},
      {"NORTH DAKOTA", "ND"},
      {"OHIO", "OH"},
      {"OKLAHOMA", "OK"},
      {"OREGON", "OR"},
      {"PENNSYLVANIA", "PA"},
      {"RHODE ISLAND", "RI"},
      {"SOUTH CAROLINA", "SC"},
      {"SOUTH DAKOTA", "SD"},
      {"TENNESSEE", "TN"},
      {"TEXAS", "TX"},
      {"UTAH", "UT"},
      {"VERMONT", "VT"},
      {"VIRGINIA", "VA"},
      {"WASHINGTON", "WA"},
      {"WEST VIRGINIA", "WV"},
      {"WISCONSIN", "WI"},
      {"WYOMING", "WY"},
      {"WASHINGTON DC", "DC"},
      {"WASHINGTON, DC", "DC"},
      {"WASHINGTON, D.C.", "DC"},
      {"WASHINGTON D.C.", "DC"},
      {"DISTRICT OF COLUMBIA", "DC"},
  };
  // The whole name must match, including blanks and punctuation.
  const auto code = codes.find(ToUpper(name));
  // An unknown name comes back as it was passed, not in upper case.
  return code == codes.end() ? name : code->second;
}

// ISO 3166-1: the two letters of each country, then its three.
static constexpr std::string_view countryCodes =
    "AFAFG AXALA ALALB DZDZA ASASM ADAND AOAGO AIAIA AQATA AGATG ARARG AMARM AWABW AUAUS ATAUT AZAZE BSBHS BHBHR "
    "BDBGD BBBRB BYBLR BEBEL BZBLZ BJBEN BMBMU BTBTN BOBOL BQBES BABIH BWBWA BVBVT BRBRA IOIOT BNBRN BGBGR BFBFA "
    "BIBDI CVCPV KHKHM CMCMR CACAN KYCYM CFCAF TDTCD CLCHL CNCHN CXCXR CCCCK COCOL KMCOM CGCOG CDCOD CKCOK CRCRI "
    "CICIV HRHRV CUCUB CWCUW CYCYP CZCZE DKDNK DJDJI DMDMA DODOM ECECU EGEGY SVSLV GQGNQ ERERI EEEST SZSWZ ETETH "
    "FKFLK FOFRO FJFJI FIFIN FRFRA GFGUF PFPYF TFATF GAGAB GMGMB GEGEO DEDEU GHGHA GIGIB GRGRC GLGRL GDGRD GPGLP "
    "GUGUM GTGTM GGGGY GNGIN GWGNB GYGUY HTHTI HMHMD VAVAT HNHND HKHKG HUHUN ISISL ININD IDIDN IRIRN IQIRQ IEIRL "
    "IMIMN ILISR ITITA JMJAM JPJPN JEJEY JOJOR KZKAZ KEKEN KIKIR KPPRK KRKOR KWKWT KGKGZ LALAO LVLVA LBLBN LSLSO "
    "LRLBR LYLBY LILIE LTLTU LULUX MOMAC MGMDG MWMWI MYMYS MVMDV MLMLI MTMLT MHMHL MQMTQ MRMRT MUMUS YTMYT MXMEX "
    "FMFSM MDMDA MCMCO MNMNG MEMNE MSMSR MAMAR MZMOZ MMMMR NANAM NRNRU NPNPL NLNLD NCNCL NZNZL NINIC NENER NGNGA "
    "NUNIU NFNFK MKMKD MPMNP NONOR OMOMN PKPAK PWPLW PSPSE PAPAN PGPNG PYPRY PEPER PHPHL PNPCN PLPOL PTPRT PRPRI "
    "QAQAT REREU ROROU RURUS RWRWA BLBLM SHSHN KNKNA LCLCA MFMAF PMSPM VCVCT WSWSM SMSMR STSTP SASAU SNSEN RSSRB "
    "SCSYC SLSLE SGSGP SXSXM SKSVK SISVN SBSLB SOSOM ZAZAF GSSGS SSSSD ESESP LKLKA SDSDN SRSUR SJSJM SESWE CHCHE "
    "SYSYR TWTWN TJTJK TZTZA THTHA TLTLS TGTGO TKTKL TOTON TTTTO TNTUN TRTUR TMTKM TCTCA TVTUV UGUGA UAUKR AEARE "
    "GBGBR USUSA UMUMI UYURY UZUZB VUVUT VEVEN VNVNM VGVGB VIVIR WFWLF EHESH YEYEM ZMZMB ZWZWE";

std::string GetThreeLetterCountryCode(const std::string& twoLetterCode) {
  const std::string code = ToUpper(twoLetterCode);
  // Five letters and the terminating null make 6, the same as five letters and a blank. Each line
  // of the table but the last must therefore end in a blank, or all entries after it would be
  // misaligned.
  constexpr std::size_t entry = sizeof "USUSA";  // with the blank after it
  // Moves from entry to entry, because a plain search could match inside one: "US" also occurs at
  // the end of "AUAUS", which comes before "USUSA". The last entry has no blank, but the next step
  // still lands beyond the end.
  for (std::size_t at = 0; at < countryCodes.size(); at += entry) {
    if (countryCodes.substr(at, 2) == code) return std::string(countryCodes.substr(at + 2, 3));
  }
  // An unknown code comes back in upper case, so "usa", which already has three letters, gives
  // "USA".
  return code;
}
}  // namespace JexUtilities
