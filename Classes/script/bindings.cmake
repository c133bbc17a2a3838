# The script API. Each fragment *.pkg becomes a source of the game: it names headers, api.txt names what scripts know of
# them, and api.lua writes the rest. A changed header renews the fragments that have read it.
find_program(TOLUA tolua++5.1 REQUIRED)
file(GLOB_RECURSE fragments CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/engine/*.pkg ${CMAKE_SOURCE_DIR}/Classes/*.pkg)
set(script_folder ${CMAKE_SOURCE_DIR}/Classes/script)
set(generated ${CMAKE_BINARY_DIR}/script)
file(MAKE_DIRECTORY ${generated})

function(script_fragment fragment)
    get_filename_component(name ${fragment} NAME_WE)
    set(output ${generated}/${name}.cpp)
    # After an error the generator still reports success and leaves the old file.
    add_custom_command(
        OUTPUT ${output}
        COMMAND ${CMAKE_COMMAND} -E rm -f ${output}
        COMMAND ${TOLUA} -n ${name} -L ${script_folder}/api.lua -E source=${CMAKE_SOURCE_DIR} -E depfile=${output}.d
                -o ${output} ${fragment}
        COMMAND test -s ${output}
        DEPENDS ${fragment} ${script_folder}/api.lua ${script_folder}/api.txt
        DEPFILE ${output}.d
        COMMENT "Script classes of ${name}"
        VERBATIM)
    set_source_files_properties(${output} PROPERTIES COMPILE_OPTIONS "-O0;-Wno-unused-function")
    # Not optimised in any build, so the headers precompiled for an optimised one do not fit.
    if(NOT CHECKED)
        set_source_files_properties(${output} PROPERTIES SKIP_PRECOMPILE_HEADERS ON)
    endif()
    target_sources(game PRIVATE ${output})
endfunction()

foreach(fragment ${fragments})
    script_fragment(${fragment})
endforeach()

# The list itself, as a text in the program: the constants that scripts see are made from it, and tests check it.
add_custom_command(
    OUTPUT ${generated}/ApiText.cpp
    COMMAND ${CMAKE_COMMAND} -DINPUT=${script_folder}/api.txt -DOUTPUT=${generated}/ApiText.cpp
            -P ${script_folder}/embed.cmake
    DEPENDS ${script_folder}/api.txt ${script_folder}/embed.cmake
    VERBATIM)
target_sources(game PRIVATE ${generated}/ApiText.cpp)
