/*
 * Checks that reading JSON never needs a test for presence first: a wrong key, index or kind gives
 * 0, an empty text or false.
 */
#include <gtest/gtest.h>

#include "core/JsonLuaReader.h"

TEST(core_json, WhatIsMissingOrOfAnotherKindReadsAsNothing) {
    JsonLuaValue value;
    ASSERT_TRUE(JsonLuaReader().parse(R"({"name": "云", "list": [3, 0.5]})", value));
    EXPECT_EQ(value["name"].asString(), "云");
    EXPECT_EQ(value["list"][0].asInt(), 3);
    EXPECT_EQ(value["list"][1].asDouble(), 0.5);
    for (const JsonLuaValue& nothing : {value["list"][2], value["list"][-1], value[0], value["name"]["x"], value["x"]})
        EXPECT_EQ(std::tuple(nothing.asInt(), nothing.asString(), nothing.asBool()), std::tuple(0, "", false));
    EXPECT_EQ(value["list"].asDouble(), 0);

    EXPECT_FALSE(JsonLuaReader().parse("{\"name\":", value));
    // A text that breaks off leaves the value as it was before.
    EXPECT_EQ(value["name"].asString(), "云");
}
